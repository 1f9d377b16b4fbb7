using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Arena;

/// <summary>Stands in his place on the stage and shoots at a hero of the other side.</summary>
public sealed class ArenaHero : Duellist
{
    public const string BonusEffect = "effect_kumufengchun_2";

    /// <summary>Seconds of the show.</summary>
    const float FlightSeconds = 0.5f, FadeSeconds = 0.5f;

    /// <summary>The numbers over a hero are this many times his damage, to stand beside those of the soldiers.</summary>
    const int NumberFactor = 12515;

    HeroRace race = null!;
    HeroStyle style = null!;
    int heroId;

    /// <summary>His place in the line-up, from 1.</summary>
    public int tier { get; set; }

    public ArenaHero? target { get; set; }

    public bool Stands => Active && !isDie;

    bool IsWoman => heroId is 4 or 5;

    protected override bool MustSurvive => winner && !race.HasOtherSurviva(this);

    public static void ReadAhead(ArenaHeroData data)
    {
        Rehearsal.Instance.Figure(DrawingOf(data));
        Rehearsal.Instance.Effects(HeroStyle.Of(DrawingOf(data)).Attack);
    }

    static string DrawingOf(ArenaHeroData data) => StaticData.GetInfo<HeroInfo>(data.id)!.PrefabName;

    public void Init(ArenaManager duel, HeroRace contest, ArenaHeroData data, bool isWinner)
    {
        var drawing = DrawingOf(data);
        race = contest;
        heroId = data.id;
        style = HeroStyle.Of(drawing);
        target = null;
        hpBar.Active = false;
        Init(duel, drawing, data.attackValue, data.hp, isWinner);
    }

    /// <summary>He stands still while the lanes are fought.</summary>
    public override void SetCompeteSpeed(int speed) => base.SetCompeteSpeed(race.readyBeginCompete ? speed : 0);

    /// <summary>Takes the bonus of his side, in percent, and shows his hit points.</summary>
    public void AddBuff(int buff)
    {
        attack = attack * (100 + buff) / 100;
        SetHp(hp * (100 + buff) / 100);
        hpBar.Active = true;
        if (buff > 0) ShowBuff($"+{buff}%");
    }

    void ShowBuff(string bonus)
    {
        PooledEffect.Show(BonusEffect, Node.Parent, Node.WorldPosition);
        ObjectPool.Instance?.Spawn<UIShowBuffItem>(nameof(UIShowBuffItem), Const.UI, Node.Parent)?.Show(bonus, hitPos.WorldPosition);
    }

    public void CompeteUpdate()
    {
        CoolDown();
        if (target is { Stands: true }) Fight();
        else SwitchState(SoldierAnimType.Standby);
    }

    protected override void Attack() => Later(show.Seconds(style.HarmTime), InstanceBullet);

    void InstanceBullet()
    {
        if (isDie || target is not { Stands: true } aim) return;
        if (PooledEffect.Show(style.Attack, Node.Parent, PointOf(style.AttackPos)) is not { } thrown) return;
        thrown.AimAt(aim.hitPos.WorldPosition);
        thrown.Node.MoveWorldTo(aim.hitPos.WorldPosition, show.Seconds(FlightSeconds)).SetEase(Ease.Linear).OnComplete(() =>
        {
            target?.Hit(attack);
            thrown.Recycle();
        });
    }

    protected override BigInteger ShownDamage(BigInteger damage) => damage * NumberFactor;

    public override void Die()
    {
        if (!race.HasOtherSurviva(this)) AudioManager.Play(IsWoman ? "death_woman" : "death_man", true);
        base.Die();
        Node.FadeTo(0, show.Seconds(FadeSeconds));
    }
}
