using Shanmen.Game.Bars;
using Shanmen.Game.Heroes;
using Shanmen.Game.Moments;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;

namespace Shanmen.Game.Battle;

/// <summary>A boss got away: the player can fight on, fill his inner power, or go where he grows stronger.</summary>
public sealed class UIFailPanel : UIBase, IGalleryScreen
{
    /// <summary>Training and heroes are advised to a player who has once reached this level.</summary>
    const int AdvisedFrom = 50;

    const int AllMagic = 100;

    [Node] Button again, regain, closeBtn, practice, trick, forge, gotoShopBtn;
    [Node] Node unPractice, unPractice2, unPractice3;
    [Node] Label advice, unDes, unDes2, unDes3, getText;

    /// <summary>The first time that it leads to the heroes or to the forge, their help page opens too.</summary>
    bool firstJumpHero = true, firstJumpForge = true;

    /// <summary>Whoever has beaten the boss after all, or retreated, needs no advice any more.</summary>
    public override bool CanShow => FreeMoment.IsNow && GameData.PlayerInfo.Level == LevelManager.Instance.failLevelIndex;

    /// <summary>The player has the gold for another grade of some soldier.</summary>
    static bool CanUpgrade =>
        GameData.PlayerInfo.SoldierList.Values.Any(static kind =>
            GameData.IsHaveGold(StaticData.GetSoldierPrice(kind.ID, kind.Grade, isUnlock: false)));

    /// <summary>A gold boost could be taken now.</summary>
    static bool CanBoost => !GameData.IsGetGoldDouble() && GameData.HasGoldBoostLeft && Features.IsOpen(FunctionType.CoinSpeedUp);

    static string Level => $"{GameData.PlayerInfo.Level}";

    /// <summary>Shows the advice when no other pop-up is open.</summary>
    public static void Announce() => UIManager.Instance.ShowPopUp<UIFailPanel>(isQueue: true);

    protected override void Wake()
    {
        again.Clicked += Again;
        regain.Clicked += () => ADManager.ShowRwAd("fight_fail_video", VideoLimit.None, Regain);
        closeBtn.Clicked += Hide;
        practice.Clicked += Practice;
        trick.Clicked += Trick;
        forge.Clicked += Forge;
        gotoShopBtn.Clicked += GotoShop;
    }

    public override void Show()
    {
        base.Show();
        advice.Text = Advice();
        ShowLock(unPractice, unDes, FunctionType.Drill);
        ShowLock(unPractice2, unDes2, FunctionType.Hero);
        ShowLock(unPractice3, unDes3, FunctionType.Forge);
        var packs = OfferedPacks().ToArray();
        if (packs.Length > 0) getText.Text = packs[App.Random.Next(packs.Length)];
        practice.Active = GameData.PlayerInfo.MaxLevel >= AdvisedFrom;
        trick.Active = GameData.PlayerInfo.MaxLevel >= AdvisedFrom;
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        base.Hide();
        ADManager.CloseBanner();
    }

    static string Advice()
    {
        if (CanUpgrade) return "铜钱还没花完，\n让弟子练几级再去挑战！";
        return CanBoost ? "开个铜钱加速，\n弟子很快就能练上去！" : "胜败乃常事，\n练好本事再去挑战！";
    }

    static void ShowLock(Node shade, Label why, FunctionType feature)
    {
        shade.Active = !Features.CanBeUsed(feature);
        why.Text = Features.LockText(feature);
    }

    /// <summary>Names of the gift packs that the player has yet to buy, as the store will show them.</summary>
    static IEnumerable<string> OfferedPacks() =>
        GameData.PlayerInfo.NewLibaoAreadyUnlock.Except(GameData.PlayerInfo.NewLibaoAreadyGet)
            .Select(GiftPack.Of).OfType<GiftPack>().Where(static pack => pack.Renew())
            .Select(static pack => pack.GetLiBaoGoodsData()!.Name);

    void Again()
    {
        ADManager.UMSengEvent("fight_fail_restart", Level);
        Hide();
    }

    void Regain()
    {
        GameData.AddMagicPower(AllMagic);
        Hide();
        ADManager.UMSengEvent("fight_fail_fhnl", Level);
    }

    void Practice()
    {
        if (Guides.IsFinished(GuideType.UnlockTrainGuide))
        {
            UIMainPanel.Instance.OpenDrill();
            UIManager.Instance.ShowPopUp<UITrainStudyPanel>();
        }
        else UIStoreTipsPop.Say("尚未解锁");
        Hide();
    }

    void Trick()
    {
        UIMainPanel.Instance.OpenHero();
        if (firstJumpHero) UIManager.Instance.ShowPopUp<UIXiaKeStudyPanel>();
        firstJumpHero = false;
        Hide();
    }

    void Forge()
    {
        UIMainPanel.Instance.OpenForge();
        // At the first visit the tutorial explains it.
        if (firstJumpForge && !Guides.IsRunning) UIManager.Instance.ShowPopUp<UIForgeStudyPanel>();
        firstJumpForge = false;
        Hide();
    }

    void GotoShop()
    {
        UIMainPanel.Instance.OpenShop();
        UIStorePanel.Instance.ChangeToggle(StoreTab.Packs);
        Hide();
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.PlayerInfo.FunctionTypes = [.. Features.Due(49)];
        Show();
        practice.Active = trick.Active = true;
    }
}
