namespace Shanmen.Game;

/// <summary>What a hero does when his bar is full. It ends at any moment: a stunt cuts it short, or the hero leaves.</summary>
public abstract class HeroSkill : Component
{
    public int ID;
    public Hero hero = null!;

    public abstract void UseSkill();

    public virtual void Init(int id, Hero hero) => (ID, this.hero) = (id, hero);

    public virtual void EndSkill() => hero.isUseSkill = false;

    public abstract void BreakSkill();
}

/// <summary>What a hero does when the player taps his place in the skill bar.</summary>
public abstract class HeroStuntAttack : Component
{
    public int ID;
    public Hero hero = null!;

    public abstract void UseSkill();

    public virtual void Init(int id, Hero hero) => (ID, this.hero) = (id, hero);

    public virtual void EndSkill() => hero.isReadyStuntSkill = false;
}
