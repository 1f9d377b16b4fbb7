using System.Numerics;
using Shanmen.Game.Arena;
using Shanmen.Game.Bars;
using Shanmen.Game.Store;

namespace Shanmen.Game.Battle;

// What is offered for a time: the gift pack, prestige buffs, the first purchase, and the gifts of a new player level.
public sealed partial class UIGamePanel
{
    [Node] Label giftTimeText, rankBuffTimeText;

    static bool IsOffered => GiftPack.Featured() is not null;

    /// <summary>A scene begins: the running offer is shown again, and gifts that still wait.</summary>
    public void InitLiBao()
    {
        if (IsOffered) GameData.ChangeLibaoNeedPopUp(true);
        JudgeLiBao();
        UpdateLv();
    }

    public void JudgeLiBao()
    {
        App.Log.Info("判断礼包");
        var isShown = IsOffered && !Guides.IsUnderWay;
        SetGiftBtn(isShown);
        if (isShown && GameData.PlayerInfo.NewLibaoNeedPopUp) LibaoPopUp();
    }

    public void LibaoPopUp()
    {
        if (!UIMainPanel.IsBattleFree || !IsOffered) return;
        App.Log.Info("弹出礼包");
        GameData.ChangeLibaoNeedPopUp(false);
        SetGiftBtn(true);
        UILiBaoShowPanel.Open();
    }

    /// <summary>The point of the page out of which the offer's pop-up grows.</summary>
    public Vector2 GiftButtonPoint => giftBtn.Node.WorldPosition;

    public void SetGiftBtn(bool isShow)
    {
        SetButton(giftBtn, isShow);
        if (!isShow) return;
        giftTimeText.CountDown(static () => GameData.PlayerInfo.ShowLiBaoTime + GiftPack.FeaturedSeconds, ended: () => SetGiftBtn(false));
    }

    public void ChangeRankBuffOnOff() => SetRankBuffBtn(GameData.PlayerInfo.ArenaInfo.rankBuffList.Count > 0);

    public void SetRankBuffBtn(bool isShow)
    {
        SetButton(rankBuffBtn, isShow);
        if (!isShow) return;
        rankBuffTimeText.CountDown(static () => RankBuffs.LastEnd, BuffTime, ended: () => SetRankBuffBtn(false));
    }

    /// <summary>The column is too narrow for days with all that follows them.</summary>
    static string BuffTime(long left) => left < TimeUtil.Day
        ? TimeUtil.GetSecondToFormat(left, autoCut: false, TimeSeparator.Colon)
        : TimeUtil.GetSecondToFormat(left, autoCut: true, TimeSeparator.Chinese);

    void UpdateShouChongBtn()
    {
        if (!RechargeTiers.AreOver && Guides.IsFinished(GuideType.UnlockTrickGuide)) ShouChongBtnShow();
        else SetShouChongBtn(false);
    }

    public void ShouChongBtnShow()
    {
        var picture = shouChongBtn.Node.Child("picture")!.Get<Image>()!;
        picture.Sprite = RechargeTiers.HaveBegun ? "GamePanel/Icon_Shouchong2" : "GamePanel/Icon_Shouchong";
        shouChongBtn.Caption.Text = RechargeTiers.HaveBegun ? "累充" : "首充";
        SetShouChongBtn(true);
        UpdateShouChongRedPoint();
    }

    /// <summary>A new player level brings gifts.</summary>
    void UpdateLv() => UILevelUpPanel.Announce();
}
