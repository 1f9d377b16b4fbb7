using Shanmen.Game.Moments;
using Shanmen.Game.Store;

namespace Shanmen.Game.Activities;

/// <summary>Seven gifts, one on each day on which the player comes: a hero first, then six lanterns.</summary>
public sealed class UISignInPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, signInBtn;
    [Node] Image heroItem;
    [Node] HeroShow heroPos;
    [Node] Label heroName;
    [Node] Node heroSigned, heroDue;
    [Node] SignInLantern[] itemList;

    static int Signed => GameData.PlayerInfo.signInDay;

    public override bool CanShow => FreeMoment.IsNow;

    /// <summary>Shows when no other pop-up is open.</summary>
    public static void Announce() => UIManager.Instance.ShowPopUp<UISignInPop>(isQueue: true);

    /// <summary>True when today's gift waits.</summary>
    public static bool RefreshRedPoint() =>
        !GameData.IsSignInOver && GameData.PlayerInfo.LastSignInTime is not 0 and var last && TimeUtil.IsNewDay(last);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        signInBtn.Clicked += signInEvent;
        Listen(RefreshUIByDay, Const.Event_NewDay);
        ShowHeroPrafab();
    }

    void ShowHeroPrafab()
    {
        heroPos.Fill(Sign.HeroID);
        heroName.Text = StaticData.GetInfo<HeroInfo>(Sign.HeroID)!.Name;
    }

    public override void Show()
    {
        base.Show();
        RefreshUIByDay();
        ADManager.UMSengEvent("daily8_show");
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        // An offer needn't follow at once.
        Breath.Begin();
        base.Hide();
        EventSystem.Broadcast(Const.Event_SignInRedPointChange);
        ADManager.CloseBanner();
    }

    void RefreshUIByDay()
    {
        var isDue = RefreshRedPoint();
        signInBtn.Interactable = isDue;
        signInBtn.Caption.Text = SignInCaption(isDue);
        heroSigned.Active = Signed > 0;
        heroDue.Active = isDue && Signed == 0;
        heroItem.Sprite = heroDue.Active ? "SignInPanel/Daily_Sel_Day7" : "SignInPanel/Daily_Nor_Day7";
        foreach (var (lantern, row) in itemList.Zip(StaticData.GetInfoList<Sign>().Skip(1)))
            lantern.Fill(row, isSigned: row.SignID <= Signed, isDue: isDue && row.SignID == Signed + 1);
    }

    static string SignInCaption(bool isDue)
    {
        if (GameData.IsSignInOver) return "已签完";
        if (isDue) return "立即签到";
        return Signed == 0 ? "次日可签" : "今日已签";
    }

    void signInEvent()
    {
        var signedAt = TimeUtil.GetTimeStamp();
        UIManager.Instance.ShowPopUp<UISignInGetPop>().Init(() => SignInCallback(signedAt), StaticData.GetInfo<Sign>(Signed + 1)!);
    }

    /// <summary>The day is counted together with its gift, so that neither is ever there without the other.</summary>
    /// <param name="signedAt">The day of the tap counts, however long the player looks at the gift.</param>
    void SignInCallback(long signedAt)
    {
        GameData.RecordSignInDay();
        GameData.RecordSignInTime(signedAt);
        StaticData.GetInfo<Sign>(Signed)!.ToGoods().Pay(GoodsSource.SignIn);
        Draws.OpenWaiting(isLotPriced: true);
        RefreshUIByDay();
    }

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.PlayerInfo.signInDay = 0;
        GameData.PlayerInfo.LastSignInTime = TimeUtil.GetTimeStamp() - TimeUtil.Day;
    }

    [GalleryState]
    void FourthDay()
    {
        GameData.PlayerInfo.signInDay = 3;
        RefreshUIByDay();
    }
}
