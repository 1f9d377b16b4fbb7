using System.Text.Json;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Arena;

/// <summary>The arena with its three tabs. It asks the server for the player's group, and settles a season that has ended.</summary>
public sealed class UIColiseumPanel : UIBase, IGalleryScreen
{
    public const int ChallengeTab = 0, RankingTab = 1, StoreTab = 2;

    /// <summary>An answer that comes at once shall not make the spinner flash.</summary>
    const float SpinnerDelay = 0.25f;

    /// <summary>A server that doesn't tell its midnight may settle a season later than it seems.</summary>
    const float SecondsBetweenSettlements = 60;

    /// <summary>Until an arena that couldn't be reached is asked for again.</summary>
    const float SecondsBetweenTries = 10;

    [Node] public UIArenaPanel arena;
    [Node] UIArenaRankPanel rank;
    [Node] UIRankStorePop shop;
    [Node] Toggle[] topToggle;
    [Node] Button close;
    [Node] Node load, rankRedPoint, shopRedPoint, closedHint;

    /// <summary>Only the answer to the last request counts.</summary>
    int requests;

    double settlementLastTime = double.NegativeInfinity;

    public static UIColiseumPanel Instance => UIManager.Instance.GetBase<UIColiseumPanel>()!;

    /// <summary>The player's group; none until the server has answered during this visit.</summary>
    public ArenaGroupInfo? arenaGroupInfo { get; private set; }

    /// <summary>The player can't enter, and nothing is under way that would change it.</summary>
    public bool HasFailed => closedHint.Active;

    /// <summary>The name under which the others see the player.</summary>
    public string NameHere => arenaGroupInfo is { name.Length: > 0 } group ? group.name : Player.Name;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static bool IsRedPoint() =>
        Challenges.AnyWait || UIArenaRankAwardPanel.IsRedPoint(Player.ArenaInfo.Dan, Player.ArenaInfo.MaxRand);

    /// <summary>A handler for an answer of the server. One that can't be read takes the failure's way.</summary>
    internal static Action<string> Reads<T>(Action<T> success, Action fail) where T : class => answer =>
    {
        T? read = null;
        try { read = JsonSerializer.Deserialize<T>(answer, RecordJson.Options); }
        catch (JsonException fault) { App.Current.Log.Error($"An answer of the arena can't be read: {fault.Message}"); }
        if (read is null) fail();
        else success(read);
    };

    protected override void Wake()
    {
        close.Clicked += Close;
        foreach (var (tab, toggle) in topToggle.Index())
            toggle.Changed += isOn =>
            {
                if (isOn) Select(tab);
            };
    }

    public override void Show()
    {
        arenaGroupInfo = null;
        base.Show();
        UICurrencyPnael.Instance.Hide();
        Select(ChallengeTab);
        RequestGetGroupInfo();
        UIArenaAnimPanel.ReadAhead();
        UIRankChangeHero.ReadAhead();
    }

    protected override void Step()
    {
        if (arenaGroupInfo is { } group && Seasons.IsOver(group) && arena.IsFree) AskForSettlement();
    }

    /// <summary>The season has ended before the player's eyes; the server settles it when it is asked for the group.</summary>
    void AskForSettlement()
    {
        if (App.Clock.Time - settlementLastTime < SecondsBetweenSettlements) return;
        settlementLastTime = App.Clock.Time;
        RequestGetGroupInfo();
    }

    public override void Hide()
    {
        requests++;
        UICurrencyPnael.Instance.Show();
        rank.CleanList();
        arena.Active = rank.Active = shop.Active = false;
        base.Hide();
    }

    /// <summary>Back to the battle.</summary>
    public void Close() => UIMainPanel.Instance.OpenBattle();

    public void Select(int tab)
    {
        topToggle[tab].IsOn = true;
        UpdateContent(tab);
    }

    void UpdateContent(int tab)
    {
        arena.Active = tab == ChallengeTab;
        rank.Active = tab == RankingTab;
        shop.Active = tab == StoreTab;
        if (tab == RankingTab) rankRedPoint.Active = false;
        if (tab == StoreTab) shopRedPoint.Active = false;
    }

    /// <summary>The player as the server and the cards know the players of the arena.</summary>
    public ArenaInfo GetArenaInfo() => new()
    {
        matcher_id = Player.PlayerId,
        name = NameHere,
        rank = arenaGroupInfo?.rank ?? 0,
        head_image_url = Player.Head,
        fighting = GetBattle(),
        battle_data = GetBattleData(),
    };

    public static string GetBattle() => StaticData.GetAllBattle();

    public static string GetBattleData() => LineUps.Write(LineUps.GetArenaBattleData());

    public void RequestGetGroupInfo()
    {
        if (!Active) return;
        closedHint.Active = false;
        var needsName = Player.Name.Length == 0;
        rankRedPoint.Active = shopRedPoint.Active = needsName;
        if (Player.HeroListInfo.Count == 0) Fail("没有解锁英雄,无法进入竞技");
        else if (Player.PlayerId.Length == 0) Fail("没有登录帐号,无法进入竞技");
        else if (needsName) UIManager.Instance.ShowPopUp<UIArenaNamePop>();
        else AskForGroup();
    }

    void AskForGroup()
    {
        ShowLoad();
        var request = ++requests;
        var own = GetArenaInfo();
        NetManager.Instance.GetTeam(own.fighting, own.battle_data, Reads<ArenaGroupInfo>(Answered, Failed), Failed);

        void Answered(ArenaGroupInfo group)
        {
            if (Alive && request == requests) GetGroupInfoSucceed(group);
        }

        void Failed()
        {
            if (Alive && request == requests) GetGroupInfoFill();
        }
    }

    void GetGroupInfoFill()
    {
        Fail("获取竞技场信息失败,请稍后再试");
        TryAgain();
    }

    void TryAgain()
    {
        if (HasFailed) Later(SecondsBetweenTries, AskForGroup);
    }

    void Fail(string reason)
    {
        CloseLoad();
        // Further tries fail silently beneath the hint.
        if (!HasFailed) UIStoreTipsPop.Say(reason);
        closedHint.Active = arenaGroupInfo is null;
    }

    void GetGroupInfoSucceed(ArenaGroupInfo group)
    {
        CloseLoad();
        closedHint.Active = false;
        // A claim that the server has settled but whose answer was lost: its rewards are still to be paid here.
        var isOwed = Player.ArenaInfo.ClaimedRank > 0 && !IsClaimed(group);
        // The lesson goes on in the new group. The settlement comes when its duel is over.
        arenaGroupInfo = (isOwed || group.close_rank > 0) && !UIArenaPanel.IsTaught ? null : group;
        if (arenaGroupInfo is null)
        {
            EventSystem.Broadcast(Const.Event_ChallengesGroupInfoChange);
            if (isOwed) SettlementSuccess();
            else Settlement(group);
            return;
        }
        // For a player who broke the tutorial off, or whose server was away then.
        if (!Guides.IsUnderWay) EventSystem.Broadcast(Const.Event_UnlockArenaGuide, GuideType.UnlockArenaGuide);
        EventSystem.Broadcast(Const.Event_ChallengesGroupInfoChange);
        if (!UIManager.Instance.IsShown<UIArenaResult>()) GameData.TakeRank(group);
    }

    /// <summary>The result of a duel is closed. Only now can he fetch what its rank brings, unless the season has ended.</summary>
    public void TakeRankOfDuel()
    {
        if (arenaGroupInfo is { } group && !Seasons.IsOver(group)) GameData.TakeRank(group);
    }

    /// <summary>The group comes with a closed season that the player has claimed before.</summary>
    static bool IsClaimed(ArenaGroupInfo group) => group.close_rank > 0 && group.team_start_time == Player.ArenaInfo.ClaimedAtSeason;

    void Settlement(ArenaGroupInfo group)
    {
        if (!IsClaimed(group)) GameData.ClaimSeason(group);
        GameData.UpdateMaxRank(group.stage, 0, isClear: true);
        // The server says yes only once, so the claim is on the disk before it is asked.
        GameData.SaveDataImmediate(isAsync: false);
        NetManager.Instance.Reward(SettlementSuccess, () =>
        {
            if (!Running) return;
            closedHint.Active = arenaGroupInfo is null;
            TryAgain();
        });
    }

    /// <summary>
    /// Boxes wait in the record until the player has seen the rest. Whoever has left before the answer came is paid at his next visit.
    /// </summary>
    void SettlementSuccess()
    {
        var finalRank = Player.ArenaInfo.ClaimedRank;
        var closedStage = Player.ArenaInfo.ClaimedStage;
        if (!Running) return;
        if (finalRank == 0)
        {
            // It was paid on another server, and this one only learns of it now.
            RequestGetGroupInfo();
            return;
        }
        GameData.EndSeasonClaim();
        Goods.Pay(Seasons.GetAwardList(finalRank, closedStage), GoodsSource.ArenaSeason);
        // The season has ended while he was watching the duel that reached these ranks.
        var lastRanks = Seasons.GetArenaRankAwardInfo(closedStage)
            .Where(award => finalRank <= award.StartLv && award.StartLv < Player.ArenaInfo.ClaimedMaxRand);
        var late = Goods.Pay(lastRanks.SelectMany(static award => award.ToGoods()), GoodsSource.Arena);
        GameData.SaveDataImmediate();
        UIManager.Instance.ShowPopUp<UIDanPanel>().Init(Player.ArenaInfo.Dan, closedStage, finalRank, late);
    }

    public void ShowLoad()
    {
        CloseLoad();
        load.Active = true;
        load.Alpha = 0;
        load.FadeTo(1, SpinnerDelay).Delay(SpinnerDelay);
        load.TurnBy(-360, 1).SetEase(Ease.InOutSine).Endless(Loop.Add);
    }

    public void CloseLoad()
    {
        load.KillTweens();
        load.Active = false;
    }

    protected override void Disabled() => CloseLoad();

    double IGalleryScreen.ShowSeconds => 1;

    void IGalleryScreen.PrepareForGallery()
    {
        GameData.SavePlayerId("259918", name: "孙守拙");
        GameData.AddRankPrestige(260);
        GameData.GetNewRankBuff(2, 9000);
    }

    [GalleryState]
    void Ranking() => Select(RankingTab);

    [GalleryState]
    void Store() => Select(StoreTab);

    [GalleryState]
    void Spent()
    {
        GameData.UseChallengesNum(Player.ArenaInfo.ChallengesNum);
        GameData.ChangeArenaHero(0, 1);
    }
}
