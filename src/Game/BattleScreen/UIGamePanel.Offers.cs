using Shanmen.Game.Arena;
using Shanmen.Game.Bars;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.BattleScreen;

// What is offered for a time: the gift pack, prestige buffs, the first purchase, and the gifts of a new player level.
public sealed partial class UIGamePanel
{
    /// <summary>Seconds that a gift pack is on offer.</summary>
    const long OfferSeconds = 43200;

    /// <summary>Stages of the first purchase, and the days on which each pays.</summary>
    const int Purchases = 4, PurchaseDays = 3;

    [Node] Label giftTimeText, rankBuffTimeText;

    static bool IsOffered
    {
        get
        {
            var player = GameData.PlayerInfo;
            return player.NowShowLiBao != 0 && !player.NewLibaoAreadyGet.Contains(player.NowShowLiBao)
                && TimeUtil.GetTimeStamp() - player.ShowLiBaoTime < OfferSeconds;
        }
    }

    /// <summary>A scene begins: the running offer is shown again, and gifts that still wait.</summary>
    public void InitLiBao()
    {
        if (IsOffered) GameData.ChangeLibaoNeedPopUp(true);
        JudgeLiBao();
        UpdateLv(null);
    }

    public void JudgeLiBao()
    {
        App.Log.Info("判断礼包");
        var isShown = IsOffered && !GuideManager.IsUnderWay;
        SetGiftBtn(isShown);
        if (isShown && GameData.PlayerInfo.NewLibaoNeedPopUp) LibaoPopUp(null);
    }

    public void LibaoPopUp(object? msg)
    {
        if (!UIMainPanel.IsBattleFree || GameData.PlayerInfo.NowShowLiBao == 0 || !UIManager.Knows("UILiBaoShowPanel")) return;
        App.Log.Info("弹出礼包");
        GameData.ChangeLibaoNeedPopUp(false);
        SetGiftBtn(true);
        UIManager.Instance.ShowPopUp("UILiBaoShowPanel", "KOV/", isQueue: true);
    }

    public void SetGiftBtn(bool isShow)
    {
        SetButton(giftBtn, isShow, "UILiBaoShowPanel");
        if (isShow) giftTimeText.CountDown(static () => GameData.PlayerInfo.ShowLiBaoTime + OfferSeconds, ended: () => SetGiftBtn(false));
    }

    public void ChangeRankBuffOnOff(object? msg) => SetRankBuffBtn(GameData.PlayerInfo.ArenaInfo.rankBuffList.Count > 0);

    public void SetRankBuffBtn(bool isShow)
    {
        SetButton(rankBuffBtn, isShow, nameof(UIRankAllBuffPop));
        if (isShow) rankBuffTimeText.CountDown(static () => RankBuffs.LastEnd, ended: () => SetRankBuffBtn(false));
    }

    void UpdateShouChongBtn(object? msg)
    {
        var taken = GameData.PlayerInfo.ShouChongGetInfoDic;
        var isOver = Enumerable.Range(1, Purchases).All(stage => taken.TryGetValue(stage, out var info) && info.count == PurchaseDays)
            && !(taken.TryGetValue(Purchases + 1, out var more) && more.count == PurchaseDays);
        if (!isOver && GuideManager.IsFinishGuide(GuideType.UnlockTrickGuide)) ShouChongBtnShow();
        else SetShouChongBtn(false);
    }

    public void ShouChongBtnShow()
    {
        shouChongBtn.Node.Child("picture")!.Get<Image>()!.Sprite =
            GameData.PlayerInfo.ShouChongGetInfoDic.Count == 0 ? "GamePanel/Icon_Shouchong" : "GamePanel/Icon_Shouchong2";
        SetShouChongBtn(true);
        UpdateShouChongRedPoint(null);
    }

    /// <summary>A new player level brings gifts.</summary>
    void UpdateLv(object? msg) => UILevelUpPanel.Announce();
}
