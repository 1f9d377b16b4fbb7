using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>The third tab, with what all heroes share: three techniques in the censer's smoke, the spare ones, and equipment.</summary>
public sealed class HeroTechniquesTab : Component
{
    [Node] HeroTrickItemList[] slots;
    [Node] ItemList<HeroTrickItem> trickListParent;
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
        trickBackBtn.Clicked += TrickBackEvent;
        nowTrick.Clicked += ShutDownShak;
        this.Listen(OpenSkill, Const.Event_CurrencyChange);
    }

    public void OpenSkill()
    {
        var player = GameData.PlayerInfo;
        trickCollect.Text = $"内功收集{player.NowUnLockTrickList.Count}/{StaticData.heroTrickInfoDic.Count}";
        getNewTrickBtn.ShowIngots(Techniques.Price, affordable: GameData.IsHaveDiamond(Techniques.Price));
        foreach (var slot in slots)
        {
            slot.refreshByinfoID();
            slot.ReadyToChange(needChange);
        }
        trickListParent.Fill(needChange is null ? player.HeroTrickListUnuse : [],
            static (item, id) => item.Init(StaticData.GetOneTrickInfo(id)));
        emptyHint.Active = player.HeroTrickListUnuse.Count == 0;
        nowTrickGo.Active = needChange is not null;
        if (needChange is not null) TrickRing.Show(nowTrick, needChange);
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

    static void TrickBackEvent() => UIMainPanel.Instance.OpenBattle();

    static void GetNewTrickEvent()
    {
        if (Techniques.IsTaught || GameData.IsHaveDiamond(Techniques.Price)) UIManager.Instance.ShowPopUp<UIHeroGetTrickTip>();
        Techniques.TellTutorial();
    }
}
