using System.Numerics;

namespace Shanmen.Game;

/// <summary>A hero on the field. He can't be hurt; his bar fills, and when it is full he uses his energy skill.</summary>
public partial class Hero : Component, INamedTemplate
{
    public HeroInfo heroInfo = null!;
    /// <summary>His place in the line-up, 1 to 3.</summary>
    public int tier;
    public Node? targetPos;
    public BigInteger attack = 10;
    public float stuntAttackTime = 1, skillTime = 1;
    public bool isReadyStuntSkill, isUseSkill, isLoopSkill, isLoopStuntSkill;

    public void SetTemplate(string name) { }

    public void Init(HeroInfo heroInfo, Node target, int tier) => (this.heroInfo, targetPos, this.tier) = (heroInfo, target, tier);

    public void InitEnergyItem(UIHeroEnergyItem item) { }

    public void SetTarget(Node target) => targetPos = target;

    public void UseSkill() { }
    public void StuntAttack() { }
    public void BreakSkill() { }

    /// <summary>Hides at once, leaves for the march, and comes back after it.</summary>
    public void Cut() { }
    public void CutMove() { }
    public void CancelCutMove() { }

    public void Recycle() => ObjectPool.Instance?.Unspawn(Node);
    public void AddRecycleAction(Action action) { }
    public void DesRecycleAction(Action action) { }

    /// <summary>Falls with a dungeon run that was lost.</summary>
    public void Die() { }

    public void AddEctypeAttackBuff(int value) { }
    public void AddEctypeAttackSpeedBuff(int value) { }
}
