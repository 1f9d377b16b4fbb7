using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>The third tab, with what all heroes share: three techniques in the censer's smoke, the spare ones, and equipment.</summary>
public sealed class HeroTechniquesTab : Component
{
    [Node] SkillButton[] slots;
    [Node] ItemList<SkillButton> trickListParent;
    [Node] SkillButton nowTrick;
    [Node] Node nowTrickGo, emptyHint;
    [Node] Label trickCollect;
    [Node] PriceButton getNewTrickBtn;
    [Node] Button trickBackBtn;

    /// <summary>The technique that waits for the player to choose its slot.</summary>
    SkillInfo? needChange;

    protected override void Wake()
    {
        getNewTrickBtn.Clicked += GetNewTrickEvent;
        trickBackBtn.Clicked += UIMainPanel.Instance.OpenBattle;
        nowTrick.Clicked += ShutDownShak;
        foreach (var (index, slot) in slots.Index()) slot.Clicked += () => TapSlot(index);
        this.Listen(OpenSkill, Const.Event_CurrencyChange);
    }

    public void OpenSkill()
    {
        var player = GameData.PlayerInfo;
        trickCollect.Text = $"内功收集{player.NowUnLockTrickList.Count}/{StaticData.heroTrickInfoDic.Count}";
        getNewTrickBtn.ShowIngots(Techniques.Price, affordable: GameData.IsHaveDiamond(Techniques.Price));
        foreach (var (slot, id) in slots.Zip(player.HeroTrickListUsed))
        {
            Show(slot, id);
            slot.Selected = needChange is not null;
        }
        trickListParent.Fill(needChange is null ? player.HeroTrickListUnuse : [], Show, tapped: OpenSpare);
        emptyHint.Active = player.HeroTrickListUnuse.Count == 0;
        nowTrickGo.Active = needChange is not null;
        if (needChange is not null) Show(nowTrick, needChange.ID);
    }

    static void Show(SkillButton ring, int id)
    {
        var row = StaticData.GetInfo<SkillInfo>(id);
        ring.Text = row is null ? "空位" : $"Lv.{Techniques.LevelOf(id)}";
        ring.Fill(row is null ? "" : "HeroPanel/" + row.Icon, energy: row?.MagicPower ?? 0);
    }

    /// <summary>A technique is some hero's stunt attack, and is explained as his.</summary>
    static UIHeroTrickInfoPop OpenInfoEvent(int id) =>
        UIHeroTrickInfoPop.Open(new(KnownHero.All.First(hero => hero.Row.JueJiID == id), HeroSkillGenre.JueJi));

    void OpenSpare(int id)
    {
        OpenInfoEvent(id).OfferPlacing(() => ReadyToChangeTrick(StaticData.GetOneTrickInfo(id)));
        Techniques.TellTutorial();
    }

    public void ReadyToChangeTrick(SkillInfo info)
    {
        needChange = info;
        OpenSkill();
    }

    /// <summary>Back to browsing.</summary>
    public void ShutDownShak()
    {
        needChange = null;
        OpenSkill();
    }

    void TapSlot(int slot)
    {
        if (needChange is not null)
        {
            Techniques.TellTutorial();
            Techniques.Place(needChange.ID, slot);
            ShutDownShak();
        }
        else if (GameData.PlayerInfo.HeroTrickListUsed[slot] is not 0 and var id) OpenInfoEvent(id);
    }

    static void GetNewTrickEvent()
    {
        if (Techniques.IsTaught || GameData.IsHaveDiamond(Techniques.Price)) UIManager.Instance.ShowPopUp<UIHeroGetTrickTip>();
        Techniques.TellTutorial();
    }
}
