/*
 * Shows the arena group held by UIColiseumPanel and offers rivals that fit the player's seat in
 * it. Enabled brings everything up to date, and events then redraw single parts. UpdateGroupInfo
 * also decides whether new rivals are needed, and RefreshRival requests them. matchedFor and
 * refreshLastTime link the two: the first says for which seat the rivals were asked, the second
 * holds back repeated requests.
 */
using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>The challenge tab: the group's best three, the rivals on offer and the player's own card.</summary>
public sealed partial class UIArenaPanel : Component
{
    const float RefreshSeconds = 5, SecondsBetweenRivals = 0.08f;

    [Node] public UIArenaInfoItem[] arenaInfoItems;
    [Node] ArenaOwnCard playerRankItem;
    [Node] UIArenaRankItem[] rankingGroup;
    [Node] Label timeText, arenaName, arenaId, count;
    [Node] Button add, refresh, openBattleLog, rankAward, helpBtn;
    [Node] Toggle jump;
    [Node] Image emblem, countDownImage;
    [Node] Node cg, rivals, awardRedPoint;

    /// <summary>
    /// Negative infinity makes the time since the last refresh infinite, so the first request never
    /// has to wait.
    /// </summary>
    double refreshLastTime = double.NegativeInfinity;

    /// <summary>The group and rank for which the rivals were chosen. For any other the server would decline them.</summary>
    (int Team, int Rank)? matchedFor;

    static UIColiseumPanel coliseumPanel => UIColiseumPanel.Instance;

    static ColiseumInfo Record => GameData.PlayerInfo.ArenaInfo;

    public static bool IsTaught => Guides.Runs(GuideType.UnlockArenaGuide);

    /// <summary>The player is neither in a lesson nor in the middle of something.</summary>
    public bool IsFree => !isChallenge && !IsTaught && UIManager.Instance.IsInFront(coliseumPanel);

    double SinceRefresh => App.Clock.Time - refreshLastTime;

    protected override void Wake()
    {
        refresh.Clicked += AskForOtherRivals;
        add.Clicked += AddChallengesNum;
        openBattleLog.Clicked += OpenBattleLog;
        rankAward.Clicked += OpenRankAward;
        helpBtn.Clicked += OpenHelpPop;
        jump.Changed += JumpAnim;
        this.Listen(UpdateCount, Const.Event_ChallengesNumChange);
        this.Listen(UpdateRedPos, Const.Event_ColiseumRedPos);
        this.Listen(UpdateGroupInfo, Const.Event_ChallengesGroupInfoChange);
        this.Listen(UpdateHeroList, Const.Event_ChallengesHeroChange, Const.Event_RankBuffListChange);
        this.Listen(Challenges.RefreshDayBuyCount, Const.Event_NewDay);
    }

    static void AddChallengesNum() => UIManager.Instance.ShowPopUp<UIArenaAddCountPop>();

    static void OpenBattleLog() => UIManager.Instance.ShowPopUp<UIArenaLogPop>();

    static void OpenRankAward() => UIManager.Instance.ShowPopUp<UIArenaRankAwardPanel>();

    static void OpenHelpPop() => UIManager.Instance.ShowPopUp<UIRankRulePop>();

    protected override void Enabled()
    {
        // The saved choice takes effect only while the month card is active.
        jump.IsOn = Record.isJumpAnim && MonthCard.IsActive;
        // Comes before UpdateCount, so that the number shown includes the challenges of a new day.
        Challenges.RefreshDayBuyCount();
        UpdateCount();
        UpdateRedPos();
        UpdateGroupInfo();
    }

    /// <summary>
    /// Falls from 1 to 0 during the wait: 2 seconds after a refresh it stands at 0.6.
    /// </summary>
    protected override void Step() => countDownImage.Fill = (float)(1 - SinceRefresh / RefreshSeconds);

    void UpdateCount() => count.Text = $"{Record.ChallengesNum}";

    void UpdateRedPos() => awardRedPoint.Active = UIArenaRankAwardPanel.IsRedPoint(Record.Dan, Record.MaxRand);

    void UpdateGroupInfo()
    {
        if (coliseumPanel.arenaGroupInfo is not { } group)
        {
            HideContent();
            return;
        }
        ShowContent();
        arenaId.Text = "分组编号：" + group.team_id;
        arenaName.Text = Seasons.Name(group.stage);
        emblem.Sprite = Seasons.Emblem(group.stage);
        Seasons.UpdateTime(timeText, group);
        UpdateHeroList();
        // Rivals stay while the seat is the same and the last request is at most 5 seconds old. A
        // rank that moves from 27 to 21 brings new ones at once, and so does a matchedFor of null,
        // which differs from any seat.
        if (IsTaught || matchedFor != (group.team_id, group.rank) || SinceRefresh > RefreshSeconds) RefreshRival();
    }

    void ShowContent() => cg.Active = true;

    void HideContent() => cg.Active = false;

    /// <summary>Also the banners: the player may be one of the best three.</summary>
    void UpdateHeroList()
    {
        if (coliseumPanel.arenaGroupInfo is not { } group) return;
        playerRankItem.Init(coliseumPanel.GetArenaInfo());
        // Zip stops at the shorter side, so a group with fewer than three leaders raises no error.
        foreach (var (banner, row) in rankingGroup.Zip(group.top_three_info)) banner.Init(row, group);
    }

    void JumpAnim(bool isOn)
    {
        // Turning it off never asks for the privilege. A refusal is written back to the toggle, so
        // switch and saved choice agree.
        jump.IsOn = isOn && MonthCard.GrantsPrivilege();
        GameData.SetJumpAnim(jump.IsOn);
    }

    // ---- Rivals

    void ShowRival() => rivals.Active = true;

    /// <summary>
    /// Clearing matchedFor also drops an answer still under way and makes the next UpdateGroupInfo
    /// ask again.
    /// </summary>
    void HideRival()
    {
        rivals.Active = false;
        matchedFor = null;
    }

    void AskForOtherRivals()
    {
        // The cast cuts off the fraction, so the wait is rounded up: after 2.7 seconds the hint
        // says 3.
        if (SinceRefresh > RefreshSeconds) RefreshRival();
        else UIStoreTipsPop.Say($"刷新冷却时间还有{RefreshSeconds - (int)SinceRefresh}秒");
    }

    void RefreshRival()
    {
        // Must come before matchedFor is set below, since it clears it.
        HideRival();
        var group = coliseumPanel.arenaGroupInfo!;
        if (IsTaught)
        {
            // The lesson's rival is built here with the player's own rank; no request is sent and
            // matchedFor stays null.
            UpdateRival([GuideData(group.rank)]);
            return;
        }
        var seat = (group.team_id, group.rank);
        matchedFor = seat;
        // The wait counts from the request, not from the answer, so a failed request uses it up
        // too.
        refreshLastTime = App.Clock.Time;
        NetManager.Instance.GetMatch(UIColiseumPanel.Reads<ArenaInfo[]>(RefreshRivalSucceed, RefreshRivalFail), RefreshRivalFail);

        void RefreshRivalSucceed(ArenaInfo[] offered)
        {
            // The seat was captured at the request. If a challenge has ended or the rank has
            // changed since, matchedFor differs and these rivals are ignored.
            if (Alive && matchedFor == seat) UpdateRival(offered);
        }
    }

    void RefreshRivalFail()
    {
        if (Running) UIStoreTipsPop.Say("刷新对手失败，稍后重试");
    }

    void UpdateRival(ArenaInfo[] offered)
    {
        ShowRival();
        foreach (var (place, card) in arenaInfoItems.Index())
        {
            card.Active = place < offered.Length;
            // The cards enter one after another, at 0, 0.08 and 0.16 seconds and so on; those
            // without a rival are hidden.
            if (card.Active) card.Init(offered[place], place * SecondsBetweenRivals);
        }
    }

    /// <summary>The tutorial's rival, of whom the server knows nothing. His soldier is worth 100, his hero 10.</summary>
    static ArenaInfo GuideData(int rank) => new()
    {
        matcher_id = "string",
        name = "来打我啊",
        fighting = "110",
        rank = rank,
        battle_data = LineUps.Write(new()
        {
            soldierInfo = [new() { ID = 1, Grade = 10 }],
            soldierBattle = ["100"],
            heroInfoItems = [new() { heroID = 3, Grade = 1, starLevel = 1 }],
        }),
    };
}
