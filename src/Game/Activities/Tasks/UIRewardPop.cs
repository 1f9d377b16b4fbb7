/*
 * Shows the day's tasks, the daily and weekly bonus and the achievements from the saved player
 * data, and hands claims on to DailyBonus. Wake subscribes Refresh to three events, so a claim
 * made elsewhere redraws the board once it is broadcast. Show renews the tasks before the board
 * appears, and Refresh then rebuilds both tabs, whichever one is visible. The two chests take a
 * shorter path: Opened redraws only the bonus part and presents what was paid.
 */
using Shanmen.Game.Bars;

namespace Shanmen.Game.Activities;

/// <summary>The notice board: the day's tasks with their bonus on one tab, the achievements on the other.</summary>
public sealed class UIRewardPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn;
    [Node] Toggle dayRewardbtn, achibtn;
    [Node] Node dayRewardTog, achiTog, titleRedPoint1, titleRedPoint2, monthCardHint;
    [Node] Label countDownText, allDayRewardText, weekHint, achiSummary;
    [Node] MissionItem[] taskList;
    [Node] TaskButton allRewardBtn;
    [Node] BonusDay[] weekList;
    [Node] BonusChest day3Btn, day7Btn;
    [Node] ItemList<MissionAchiItem> achiListParent;

    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>Ingots fly from a button over the board to the bar.</summary>
    public static void GoldEffect(Node from) =>
        UICurrencyPnael.ShowIngots(from.ToWorld(from.Corner + from.Size / 2), over: UIManager.Instance.GetBase<UIRewardPop>()!.Node);

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        dayRewardbtn.Clicked += DayRewardEvent;
        achibtn.Clicked += AchiEvent;
        day3Btn.Clicked += Day3Event;
        day7Btn.Clicked += Day7Event;
        countDownText.CountDown(TimeUtil.NextMidnight, TimeUtil.GetShortestClock);
        Listen(Refresh, Const.Event_DayRewardIsGet, Const.Event_RefreshDayRewardAndAchi, Const.Event_NewDay);
    }

    public override void Show()
    {
        GameData.RenewDailyTasks();
        base.Show();
        ADManager.UMSengEvent("task_show");
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        base.Hide();
        // Tells the listeners to redraw from what was claimed here; Opened sends no broadcast of
        // its own.
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
        ADManager.CloseBanner();
    }

    /// <summary>The month card, which brings a slip of its own, can begin and end while the board is open.</summary>
    protected override void Step()
    {
        // The hint is active only without a card, so equal flags mean that the card has changed
        // since the last redraw. If a card begins while the hint shows, both are true; Refresh
        // turns the hint off, and the check falls silent again.
        if (monthCardHint.Active == GameData.HasMonthCard) Refresh();
    }

    public override void Refresh()
    {
        RefreshTitleRedPoint();
        RefreshDayReward();
        AllDayReward();
        RefreshAchi();
    }

    void RefreshTitleRedPoint()
    {
        titleRedPoint1.Active = StaticData.DayRewardShowRedPoint1();
        titleRedPoint2.Active = StaticData.DayRewardShowRedPoint2();
    }

    void DayRewardEvent() => ShowPage(dayRewardTog);

    void AchiEvent() => ShowPage(achiTog);

    void ShowPage(Node page)
    {
        dayRewardTog.Active = page == dayRewardTog;
        achiTog.Active = page == achiTog;
    }

    void RefreshDayReward()
    {
        DailyTask[] today = [.. DailyTask.Today];
        // Cards are shown by count but filled by task.Slot, so the slots of today's tasks must run
        // from 0 without gaps and stay below taskList.Length.
        for (var slot = 0; slot < taskList.Length; slot++) taskList[slot].Active = slot < today.Length;
        foreach (var task in today) taskList[task.Slot].Init(task);
        monthCardHint.Active = !GameData.HasMonthCard;
    }

    void AllDayReward()
    {
        // The claims are capped for display: if 5 were needed, 7 claims would still read 5/5.
        allDayRewardText.Text = $"{Math.Min(DailyBonus.Claims, DailyBonus.ClaimsNeeded)}/{DailyBonus.ClaimsNeeded}";
        if (DailyBonus.CanBeClaimed) allRewardBtn.Btn_Get(AllRewardEvent);
        else allRewardBtn.ShowDisabled(Player.DayRewardAllRewardBtn ? "已领取" : "领取");
        var days = Player.DayRewardWeedDay;
        weekHint.Active = days < weekList.Length;
        // Days count from 1 and the array from 0, hence i + 1.
        for (var i = 0; i < weekList.Length; i++) weekList[i].Fill(i + 1, days);
        day3Btn.Fill(days >= DailyBonus.IngotChestDay, Player.DayRewardDay3CanGet);
        day7Btn.Fill(days >= DailyBonus.GearChestDay, Player.DayRewardDay7CanGet);
    }

    /// <summary>What is reached stands at the top, the later one higher.</summary>
    void RefreshAchi()
    {
        var all = Achievement.All.ToList();
        // Only the reached ones are reversed. From A, B, C, D with B and D reached comes D, B, A,
        // C.
        var ordered = all.Where(static one => one.IsReached).Reverse().Concat(all.Where(static one => !one.IsReached));
        achiListParent.Fill(ordered, static (slip, achievement) => slip.Init(achievement));
        achiSummary.Text = $"{all.Sum(static one => one.StagesClaimed)}/{all.Sum(static one => one.Stages)}";
    }

    void AllRewardEvent()
    {
        // The claim must come before the broadcast, because the listeners, this board among them,
        // redraw from the state it leaves.
        DailyBonus.Claim();
        GoldEffect(allRewardBtn.Node);
        EventSystem.Broadcast(Const.Event_RefreshDayRewardAndAchi);
    }

    void Day3Event()
    {
        Opened(DailyBonus.ClaimIngotChest());
        GoldEffect(day3Btn.Node);
    }

    void Day7Event() => Opened(DailyBonus.ClaimGearChest());

    void Opened(StoreOneGoods chest)
    {
        AllDayReward();
        UIMapRewordGetPop.Present(chest);
    }

    void IGalleryScreen.PrepareForGallery()
    {
        // Renewing comes first, so that it cannot replace the sample values set below.
        GameData.RenewDailyTasks();
        Player.DayRewardIntList = [1, 4, 3, 2, 12, 9, 8, 14];
        Player.DayRewardIsGet[1] = Player.DayRewardIsGet[4] = Player.DayRewardIsRefresh[3] = true;
        Player.DayReward_OpenBox = Player.DayReward_UpSoilderWeapon = 3;
        Player.DayReward_UseSkill = Player.DayReward_ComStone = 6;
        Player.DayReward_UpSoldierLevel = 1280;
        Player.DayRewardWeedDay = DailyBonus.IngotChestDay;
        Player.DayRewardDay3CanGet = true;
    }

    [GalleryState]
    void BonusWithMonthCard()
    {
        GameData.YueKaVIP(isOpen: true);
        Player.DayRewardDay7CanGet = true;
        Player.DayRewardDay3CanGet = false;
        Player.DayRewardWeedDay = DailyBonus.GearChestDay;
        Array.Fill(Player.DayRewardIsGet, true, 0, DailyBonus.ClaimsNeeded);
        Refresh();
    }

    [GalleryState]
    void Achievements()
    {
        int[] claimed = [3, 3, 3, 3, 1, 2, 2, 0, 0, 2, 7];
        // Overwrites the first 11 stages and leaves later ones alone; CopyTo throws if AchiStage
        // is shorter.
        claimed.CopyTo(Player.AchiStage, 0);
        Player.Achi_OpenAllBoxCount = 1024;
        Refresh();
        achibtn.Click();
    }
}
