namespace Shanmen.Game.Heroes;

/// <summary>Shows a technique in the <see cref="SkillButton"/> on its node.</summary>
public abstract class TrickRing : Component
{
    /// <summary>None in an empty slot.</summary>
    protected SkillInfo? nowTrickInfo;

    protected static HeroTechniquesTab Tab => UIHeroPanel.Instance.techniques;

    protected SkillButton Ring => Get<SkillButton>()!;

    public static void Show(SkillButton ring, SkillInfo? row)
    {
        ring.Text = row is null ? "空位" : $"Lv.{Techniques.LevelOf(row.ID)}";
        ring.Fill("HeroPanel/" + (row?.Icon ?? "stunt-empty"), energy: row?.MagicPower ?? 0);
    }

    public void Init(SkillInfo? row) => Show(Ring, nowTrickInfo = row);

    /// <summary>A technique is some hero's stunt attack, and is explained as his.</summary>
    protected static UIHeroTrickInfoPop Explain(SkillInfo row) =>
        UIHeroTrickInfoPop.OpenByUnUse(KnownHero.All.First(hero => hero.Row.JueJiID == row.ID).ID, isJueJi: true);
}

/// <summary>A spare technique. Its page offers to put it into a slot.</summary>
public sealed class HeroTrickItem : TrickRing
{
    protected override void Wake() => Ring.Clicked += OpenInfoEvent;

    void OpenInfoEvent()
    {
        var row = nowTrickInfo!;
        Explain(row).OfferPlacing(() => Tab.ReadyToChangeTrick(row));
        Techniques.TellTutorial();
    }
}

/// <summary>One of the three slots for techniques.</summary>
public sealed class HeroTrickItemList : TrickRing
{
    /// <summary>The technique that a tap would put here.</summary>
    SkillInfo? needChange;

    public int Index { get; set; }

    protected override void Wake() => Ring.Clicked += () =>
    {
        if (needChange is not null) ChangeTrick(needChange);
        else if (nowTrickInfo is not null) Explain(nowTrickInfo);
    };

    public void refreshByinfoID() => Init(StaticData.GetInfo<SkillInfo>(GameData.PlayerInfo.HeroTrickListUsed[Index]));

    /// <param name="waiting">None ends the choice of a slot.</param>
    public void ReadyToChange(SkillInfo? waiting)
    {
        needChange = waiting;
        Ring.Selected = waiting is not null;
    }

    void ChangeTrick(SkillInfo row)
    {
        Techniques.TellTutorial();
        Techniques.Place(row.ID, Index);
        Tab.ShutDownShak();
    }
}
