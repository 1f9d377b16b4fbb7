/*
 * Shows the technique slots, the spare techniques and the button that draws a new one. One field,
 * needChange, decides the mode: null for browsing, or the technique that is waiting for a slot.
 * ReadyToChangeTrick and ShutDownShak set it and then call OpenSkill, which redraws everything
 * from that field and the player's data. A change of currency runs the same redraw.
 */
using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>The third tab, with what all heroes share: three techniques in the censer's smoke, the spare ones, and equipment.</summary>
public sealed class HeroTechniquesTab : Component
{
    /// <summary>Turns the picture of a technique that he hasn't drawn yet into a silhouette.</summary>
    static readonly Color Unknown = new(0x3A, 0x24, 0x30, 0xB0);

    [Node] HeroTrickItemList[] slots;
    [Node] ItemList<HeroTrickItem> trickListParent;
    [Node] SkillButton nowTrick;
    [Node] ItemList<Image> collection;
    [Node] Node nowTrickGo;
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
        getNewTrickBtn.ShowIngots(Techniques.Price);
        foreach (var slot in slots)
        {
            slot.refreshByinfoID();
            // Passing null while browsing tells the slot that nothing is waiting.
            slot.ReadyToChange(needChange);
        }
        // While a technique waits for a slot, the list is emptied, so that no second one can be
        // picked from it.
        trickListParent.Fill(needChange is null ? player.HeroTrickListUnuse : [],
            static (item, id) => item.Init(StaticData.GetOneTrickInfo(id)));
        // The whole collection takes the list's place only while browsing with no spare
        // techniques; it is filled only then.
        collection.Node.Active = needChange is null && player.HeroTrickListUnuse.Count == 0;
        if (collection.Node.Active) collection.Fill(StaticData.heroTrickInfoDic.Values, ShowCollected);
        nowTrickGo.Active = needChange is not null;
        if (needChange is not null) TrickRing.Show(nowTrick, needChange);
    }

    static void ShowCollected(Image picture, SkillInfo row)
    {
        picture.Sprite = "HeroPanel/" + row.Icon;
        picture.Color = GameData.PlayerInfo.NowUnLockTrickList.ContainsKey(row.ID) ? Color.White : Unknown;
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
        // The tutorial skips the check of the player's diamonds. TellTutorial runs in either case,
        // even if no pop-up was opened.
        if (Techniques.IsTaught || GameData.IsHaveDiamond(Techniques.Price)) UIManager.Instance.ShowPopUp<UIHeroGetTrickTip>();
        Techniques.TellTutorial();
    }
}
