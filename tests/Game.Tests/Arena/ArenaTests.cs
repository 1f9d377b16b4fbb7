/*
 * Plays the arena through its pages: naming, duels, rank rewards, the end of a season, the store
 * and the ranking. Enter starts a game with the given player and opens the arena; the tests then
 * press buttons and compare the standing in the player's record, the rank in the page's group and
 * the texts shown. Time is moved with RegainFocus, and a poor connection is played through
 * game.Network, which refuses, loses or rewrites answers. Errors that a test provokes are claimed
 * by a piece of their text. The game keeps its files in the test's folder, so a second game can
 * carry on from them.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using SkiaSharp;
using static Shanmen.Game.Tests.ArenaGame;

namespace Shanmen.Game.Tests;

public sealed class ArenaTests : TestsOnDisk
{
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// Hands over a running game that the caller has to dispose. Tests that must change the network
    /// or the clock before the arena opens make their game themselves.
    /// </summary>
    TestGame Enter(Action<PlayerInfo> player)
    {
        var game = new TestGame(folder, player: player);
        game.EnterArena();
        return game;
    }

    [Fact]
    public void ANewcomerTakesANameWatchesADuelAndComesBackToTheBattle()
    {
        using var game = Enter(player =>
        {
            Champion(player);
            player.Name = "";
            // A new record also drops the skipping of duels that Champion has switched on, so this
            // duel is played in full.
            player.ArenaInfo = new();
        });
        var field = game.Find("UIArenaNamePop/name")!.Get<InputField>()!;
        (string Wish, string Hint)[] refused = [($"甲{StaticData.Rows<SensitiveWord>()[0].Word}乙", "含有敏感词"), (new('长', 13), "名号长度超出限制")];
        foreach (var (wish, hint) in refused)
        {
            field.Text = wish;
            game.TapAndWait("UIArenaNamePop/confirm");
            Assert.Contains(game.Shown<Label>("UIArenaNamePop"), label => label.Text == hint);
        }
        // The blanks around the name are cut off. Of its seven characters the card shows six,
        // followed by dots.
        field.Text = " 一二三四五六七 ";
        game.TapAndWait("UIArenaNamePop/confirm");
        Assert.Equal(("一二三四五六七", "一二三四五六..."), (Player.Name, game.Text(Page + "/playerRankItem/name")));
        Assert.Equal([1, 3, 4], Standing.nowHeroID);
        Assert.Equal((100, "5"), (Rank, game.Text(Page + "/count")));

        var rival = game.Text(Page + "/arenaInfoItems/rank");
        var rivalName = game.Text(Page + "/arenaInfoItems/name");
        var ingots = GameData.Diamond;
        game.Challenge();
        // Checked while the duel is still playing: challenge, prestige and ingots are booked when
        // it begins, not when its result is shown.
        Assert.Equal((4, 20, ingots + 2), (Standing.ChallengesNum, Standing.rankPrestige, GameData.Diamond));
        Assert.Equal(1, Player.DayReward_ChallengeRank);
        Assert.True(game.Shows("UIArenaAnimPanel") && !game.Shows(Page));
        game.RunUntil(() => game.Shows("UIArenaResult"), 90, "The result");
        game.Run(1.5);
        // The winner takes the rival's rank, which was noted before the duel because the list
        // changes after it.
        Assert.Equal(("排名：" + rival, 1), (game.Text("UIArenaResult/rankText"), game.Heard("jj_victory")));
        game.TapAndWait("UIArenaResult/sureBtn");
        Assert.Equal(rival, game.Text(Page + "/playerRankItem/rank"));

        game.TapAndWait(Page + "/openBattleLog");
        Assert.Equal(rivalName, game.Text("UIArenaLogPop/name"));
        game.Tap("UIArenaLogPop/closeBtn");
        game.Tap(Page + "/close");
        Assert.True(UIMainPanel.IsBattleFree && game.Shows("UIGamePanel") && game.Shows("UIMainPanel") && game.Shows("UICurrencyPnael"));
    }

    [Fact]
    public void ACardShowsThePictureOfItsPlayerAndNotOfTheLastOne()
    {
        // Port 0 lets the system choose a free one; the address for the picture is read from
        // LocalEndpoint afterwards.
        using var host = new TcpListener(IPAddress.Loopback, 0);
        host.Start();
        // A background thread doesn't keep the process alive if no request ever arrives.
        new Thread(() => ServeOnePicture(host)) { IsBackground = true }.Start();
        using var game = Enter(player =>
        {
            Contender(player);
            player.Head = $"http://{host.LocalEndpoint}/head.png";
        });
        var photo = game.Find(Page + "/playerRankItem")!.Find<Photo>()!;
        // The download runs in real time, so the game is stepped by a millisecond again and again
        // until the picture is there, for a minute at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            game.App.Step(0.001);
            return photo.Picture is not null;
        }, TimeSpan.FromMinutes(1)));

        Player.Head = "";
        game.Tap(Page + "/close");
        game.EnterArena();
        // The node was found before the page closed, so this asks whether the same card has
        // dropped the earlier picture.
        Assert.Null(photo.Picture);
    }

    /// <summary>
    /// Answers a single request. The request is read up to the empty line that ends its headers,
    /// and Content-Length tells the client where the picture stops.
    /// </summary>
    static void ServeOnePicture(TcpListener host)
    {
        using var client = host.AcceptTcpClient();
        using var request = new StreamReader(client.GetStream());
        while (request.ReadLine() is { Length: > 0 }) { }
        using var bitmap = new SKBitmap(4, 4);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        client.GetStream().Write([.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {png.Size}\r\n\r\n"), .. png.AsSpan()]);
    }

    /// <summary>
    /// Two equal line-ups are lost by the challenger, so the bond alone must tip the scales. The
    /// general power stays the same, as this bond works only in the arena.
    /// </summary>
    [Fact]
    public void ABondForTheArenaBeatsAnEqualRivalAndCountsNowhereElse()
    {
        using var game = Enter(Contender);
        var equal = Sent();
        var power = StaticData.GetAllBattle();
        Assert.False(DuelDecision.ChallengerWins(Sent(), equal));

        GameData.UnLockNewJiban(StaticData.Rows<JiBanList>().First(bond => bond.BuffType == (int)JibanBuffType.JJC_QTGongji).ID);
        Assert.True(DuelDecision.ChallengerWins(Sent(), equal));
        Assert.Equal(power, StaticData.GetAllBattle());

        // Reads back the line-up that the page would send to the server, so the bond has to be
        // contained in those data.
        static ArenaBattleData Sent() => LineUps.Read(UIColiseumPanel.Instance.GetArenaInfo().battle_data);
    }

    [Fact]
    public void ASeasonIsClimbedRewardedAndSettledOnce()
    {
        using var game = Enter(Champion);
        // Ends because Champion wins each duel and so climbs with each round; the duels are
        // skipped and only their results confirmed.
        while (Rank > 20)
        {
            game.Challenge();
            game.TapAndWait("UIArenaResult/sureBtn");
        }
        var finalRank = Rank;
        game.TapAndWait(Page + "/rankAward");
        // The last two rewards ask for the least and are within reach at rank 20, while the first
        // one is checked below as not reached.
        foreach (var award in Seasons.GetArenaRankAwardInfo(1).TakeLast(2))
        {
            var before = Standing.rankPrestige;
            var button = game.Shown<PriceButton>("UIArenaRankAwardPanel")[award.ID - 1];
            game.TapAndWait(button);
            game.TapAndWait("UICongarGetPop/yesBtn");
            // Pressed again after the claim: the prestige may rise by one AwardCount2 only.
            game.TapAndWait(button);
            Assert.Equal((before + award.AwardCount2, "已领取"), (Standing.rankPrestige, button.Price));
        }
        Assert.Equal("未达到", game.Shown<PriceButton>("UIArenaRankAwardPanel")[0].Price);
        game.Tap("UIArenaRankAwardPanel/closeBtn");
        game.Tap(Page + "/close");

        game.App.RegainFocus(3 * TimeUtil.Day);
        game.Run(1);
        var awards = Seasons.GetAwardList(finalRank, stage: 1);
        // Worked out before the arena is entered, because entering settles the season and pays the
        // prestige at once.
        var prestige = Standing.rankPrestige + (int)awards.Single(goods => goods.Kind == GoodsKind.Prestige).Count;
        game.EnterArena();
        Assert.Equal(("您当前排名:" + finalRank, "初露峥嵘结算奖励"), (game.Text("UIDanPanel/oldRand"), game.Text("UIDanPanel/oldDan")));

        // Before he has confirmed: the boxes must not get lost.
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        // The boxes wait in the record although he never confirmed them. They are then cleared, so
        // that their opening doesn't cover the arena.
        Assert.Equal(awards.Single(goods => goods.Kind == GoodsKind.Box).Count, Player.WaitingDraws.Sum(draw => draw.Count));
        Player.WaitingDraws.Clear();
        game.EnterArena();
        // The settlement had been booked before the kill, so it is neither shown nor paid a second
        // time.
        Assert.False(game.Shows("UIDanPanel"));
        Assert.Equal((prestige, 2, 100), (Standing.rankPrestige, Standing.Dan, Standing.MaxRand));
        Assert.Empty(Standing.RandAwardRecord);
        Assert.StartsWith("结算倒计时：04天", game.Text(Page + "/timeText"));
    }

    [Fact]
    public void ADamagedArenaFileCostsNobodyHisRank()
    {
        var rank = 0;
        // The first game is disposed at the end of this block, before its server file is
        // overwritten.
        using (var before = Enter(Champion))
        {
            before.Challenge();
            before.TapAndWait("UIArenaResult/sureBtn");
            rank = Rank;
            GameData.SaveDataImmediate(isAsync: false);
        }
        File.WriteAllText(Path.Combine(folder, "server.db"), new string('x', 5000));
        using var game = Enter(static _ => { });
        // That the rank is below 100 makes the comparison worth something: 100 is also where a
        // newcomer begins, so a server that had forgotten him would otherwise pass.
        Assert.Equal((rank, true), (Rank, rank < 100));
        Assert.Contains("竞技场的存档已损坏", GameData.Notice);
        game.ClaimError("server.db.damaged");
    }

    [Fact]
    public void JoiningAFriendsServerBeginsItsSeasonWithoutTheBestRankAndRewardsOfTheOwn()
    {
        using (var alone = Enter(Champion))
        {
            alone.Challenge();
            alone.TapAndWait("UIArenaResult/sureBtn");
            // Best rank and a fetched reward are both put into the record first, so that there is
            // something to be reset on the other server.
            GameData.ArenaRandAwardRecord(Seasons.GetArenaRankAwardInfo(1).Last().ID);
            Assert.InRange(Standing.MaxRand, 1, 99);
            GameData.SaveDataImmediate(isAsync: false);
        }
        // The record alone, so that another server answers.
        var elsewhere = Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName;
        File.Copy(Path.Combine(folder, "PersistentInfo.json"), Path.Combine(elsewhere, "PersistentInfo.json"));
        using var game = new TestGame(elsewhere, player: static _ => { });
        game.App.RegainFocus(TimeUtil.Hour);
        game.EnterArena();
        // The new group starts him at 100, and the best rank and the list of fetched rewards start
        // over with it.
        Assert.Equal((100, 100, 0), (Rank, Standing.MaxRand, Standing.RandAwardRecord.Count));
    }

    /// <summary>Those that he could have fetched before lapse. Whoever skips the duel may still look at its result.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ADuelThatOutlastsTheSeasonIsPaidTheRankRewardsThatItHasReached(bool isSkipped)
    {
        using var game = Enter(Champion);
        for (var won = 0; won < 2; won++)
        {
            game.Challenge();
            game.TapAndWait("UIArenaResult/sureBtn");
        }
        // The rank before the last duel, which divides the rewards he could have fetched from
        // those that only this duel opens.
        var seen = Rank;
        Standing.isJumpAnim = isSkipped;
        game.Challenge();
        // The clock jumps to the end of the season after the duel was begun and before its result
        // is confirmed.
        game.App.RegainFocus(TimeUtil.SecondsUntil(Seasons.End(UIColiseumPanel.Instance.arenaGroupInfo!)));
        game.RunUntil(() => game.Shows("UIArenaResult"), 90, "The result");
        // Read after the duel has been paid, so the difference below holds only what the
        // settlement brings.
        var prestige = Standing.rankPrestige;
        game.TapAndWait("UIArenaResult/sureBtn");
        var finalRank = int.Parse(game.Text("UIDanPanel/oldRand").Split(':')[1]);
        // Takes the reward whose threshold lies between the two ranks. If he went from 60 to 45,
        // one that starts at 50 counts, since 45 <= 50 < 60; one at 70 was open before and has
        // lapsed.
        var reached = Seasons.GetArenaRankAwardInfo(1).Single(award => finalRank <= award.StartLv && award.StartLv < seen);
        List<Goods> due = [.. Seasons.GetAwardList(finalRank, stage: 1), .. reached.ToGoods()];
        // Only prestige is compared, as a sum over the season's award and the newly reached
        // reward; the goods of the latter are counted as tiles below.
        Assert.Equal(due.Where(static goods => goods.Kind == GoodsKind.Prestige).Sum(static goods => (int)goods.Count),
            Standing.rankPrestige - prestige);
        game.TapAndWait("UIDanPanel/confirm");
        Assert.Equal(reached.ToGoods().Count, game.Shown<RewardTile>("UICongarGetPop").Length);
    }

    /// <summary>An older server doesn't tell when that is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASeasonThatEndsBeforeThePlayersEyesIsSettledThereAndTheNextGroupOpens(bool isOlderServer)
    {
        using var game = new TestGame(folder, player: Contender);
        // Renames the field in each answer, so the client finds no end time and has to get along
        // without one.
        if (isOlderServer) game.Network.Speaks = static (_, answer) => answer.Replace("team_end_time", "unknown");
        game.EnterArena();
        // Three seconds before the end, which leaves time to open the log and have the season end
        // behind it.
        game.App.RegainFocus(Seasons.End(UIColiseumPanel.Instance.arenaGroupInfo!) - TimeUtil.GetTimeStamp() - 3);
        game.Run(1);
        Assert.Equal("结算倒计时：00时00分", game.Text(Page + "/timeText"));
        game.TapAndWait(Page + "/openBattleLog");
        game.Run(4);
        // An open log holds the settlement back; it appears as soon as the log is closed.
        Assert.False(game.Shows("UIDanPanel"));
        game.TapAndWait("UIArenaLogPop/closeBtn", "UIDanPanel/confirm");
        Assert.True(game.Shows(Page + "/arenaInfoItems") && game.Shows("UIOpenBoxPop"));
        Assert.Equal((1, 15), (Standing.Dan, Standing.ChallengesNum));
    }

    [Theory]
    [InlineData(UIColiseumPanel.RankingTab), InlineData(UIColiseumPanel.StoreTab)]
    public void ASeasonThatEndsOnAnotherTabIsSettledThereToo(int tab)
    {
        using var game = new TestGame(folder, player: Contender);
        game.EnterArena();
        // The tabs share one id, so they are told apart by their order, for which the constants of
        // the panel stand.
        game.TapAndWait(game.Find(Page)!.All<Toggle>().Where(static toggle => toggle.Node.Id == "topToggle").ElementAt(tab));
        game.App.RegainFocus(TimeUtil.SecondsUntil(Seasons.End(UIColiseumPanel.Instance.arenaGroupInfo!)));
        game.Run(1);
        game.TapAndWait("UIDanPanel/confirm");
        // The group on the page must be the next one by now, as the old one would still be over.
        Assert.False(Seasons.IsOver(UIColiseumPanel.Instance.arenaGroupInfo!));
    }

    [Fact]
    public void ASeasonThatBeganUnderAClockDaysAheadIsSettledOnTheOpenPageWhenItIsSetRight()
    {
        using var game = new TestGame(folder, player: Contender);
        game.EnterArena();
        // Set back by two days, the clock stands before the beginning of the season, which then
        // counts as one to be settled and doesn't wait for the distant end.
        game.App.RegainFocus(-2 * TimeUtil.Day);
        game.Run(1);
        Assert.True(game.Shows("UIDanPanel"));
    }

    /// <summary>He comes back at once, or when the next season has ended, too.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    [InlineData(true, 2)]
    public void ASeasonIsPaidOnceThoughItsClaimOrTheAnswerIsLost(bool hasReachedServer, int seasons)
    {
        using var game = Enter(Contender);
        game.Tap(Page + "/close");
        game.App.RegainFocus(3 * TimeUtil.Day);
        game.Run(1);
        // Either the server has booked the claim and only its answer is lost, or it has refused
        // the claim. The player sees the same in both cases: no settlement and no prestige.
        if (hasReachedServer) game.Network.LosesAnswerTo = "reward";
        else game.Network.RefusesOnly = "reward";
        game.EnterArena();
        Assert.Equal((false, 0), (game.Shows("UIDanPanel"), Standing.rankPrestige));
        foreach (var error in (string[])["pvp/reward", "领取奖励"]) game.ClaimError(error);

        game.Network.LosesAnswerTo = game.Network.RefusesOnly = null;
        // With one season no time passes; with two, the three days added let the next one end as
        // well before he returns.
        game.KillAndRestart(secondsOff: (seasons - 1) * 3 * TimeUtil.Day);
        game.Run(1);
        game.EnterArena();
        // One settlement is confirmed for each season. The boxes are cleared each time, or their
        // opening would come between the two.
        for (var season = 0; season < seasons; season++)
        {
            Assert.Equal("您当前排名:100", game.Text("UIDanPanel/oldRand"));
            Player.WaitingDraws.Clear();
            game.TapAndWait("UIDanPanel/confirm");
            game.Run(0.5);
        }
        var prestige = (int)Seasons.GetAwardList(100, stage: 1).Single(goods => goods.Kind == GoodsKind.Prestige).Count;
        Assert.Equal((true, seasons * prestige), (game.Shows(Page + "/arenaInfoItems"), Standing.rankPrestige));
    }

    /// <summary>Its server didn't hear that he claims it, and he went to a friend's, which has nothing to settle.</summary>
    [Fact]
    public void ASeasonThatWasPaidOnAnotherServerIsNotPaidAgainAndTheNextOpens()
    {
        using var game = Enter(Contender);
        // The claim is refused while the season ends on the open page, so this server goes on
        // believing that it is unpaid.
        game.Network.RefusesOnly = "reward";
        game.App.RegainFocus(3 * TimeUtil.Day);
        game.Run(1);
        foreach (var error in (string[])["pvp/reward", "领取奖励"]) game.ClaimError(error);
        game.Tap(Page + "/close");

        game.Network.RefusesOnly = null;
        // Without this field the answer looks like that of a server that has no closed season to
        // report. He is paid all the same, from what the game itself remembers.
        game.Network.Speaks = static (_, answer) => answer.Replace("close_rank", "unknown");
        game.EnterArena();
        var prestige = Standing.rankPrestige;
        Assert.NotEqual(0, prestige);
        Player.WaitingDraws.Clear();
        game.TapAndWait("UIDanPanel/confirm", Page + "/close");

        // The first server now speaks for itself again and still has the season to settle; the
        // prestige must stay as it was.
        game.Network.Speaks = null;
        game.EnterArena();
        Assert.Equal((true, prestige), (game.Shows(Page + "/arenaInfoItems"), Standing.rankPrestige));
    }

    [Fact]
    public void ASeasonThatIsSettledBehindTheBackOfAPlayerWhoHasLeftWaitsForHisNextVisit()
    {
        using var game = Enter(Contender);
        game.Tap(Page + "/close");
        game.App.RegainFocus(3 * TimeUtil.Day);
        game.Run(1);
        game.Network.Speaks = (method, answer) =>
        {
            // Closes the page through the game's queue just as the answer to the claim comes in,
            // so the player is gone when it is dealt with.
            if (method == "reward") game.App.Post(UIColiseumPanel.Instance.Close);
            return answer;
        };
        game.EnterArena();
        // Nothing is paid at this point, because he would not see it; the next visit both shows
        // and pays the settlement.
        Assert.Equal((false, false, 0), (game.Shows(Page), game.Shows("UIDanPanel"), Standing.rankPrestige));
        game.EnterArena();
        Assert.True(game.Shows("UIDanPanel"));
        Assert.NotEqual(0, Standing.rankPrestige);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AServerLostInMidChallengeCostsOneChallenge(bool leaves)
    {
        using var game = Enter(Champion);
        game.Run(1);
        var challenges = Standing.ChallengesNum;
        game.Network.Silent = true;
        game.Challenge();
        // The second press comes while the first challenge is still without an answer, and must
        // not cost another one.
        game.Challenge();
        game.Network.Silent = false;
        if (leaves) game.Tap(Page + "/close");
        // Long enough for the unanswered request to be given up. The prestige is paid whether he
        // stayed or left, but the result is shown only to one who stayed.
        game.Run(11);
        Assert.Equal((challenges - 1, 20, !leaves), (Standing.ChallengesNum, Standing.rankPrestige, game.Shows("UIArenaResult")));
        foreach (var error in (string[])["update_rank", "更新排名失败", "发起排名对调失败"]) game.ClaimError(error);
    }

    [Fact]
    public void AWinWhoseAnswerIsLostIsPaidOnceAndKeepsItsRank()
    {
        using var game = Enter(Champion);
        var challenges = Standing.ChallengesNum;
        var rival = game.Text(Page + "/arenaInfoItems/rank");
        // The server makes the exchange and only its answer is lost, so the game has to find out
        // the new rank in another way.
        game.Network.LosesAnswerTo = "update_rank";
        game.Challenge();
        game.TapAndWait("UIArenaResult/sureBtn");
        Assert.Equal((challenges - 1, 20, rival), (Standing.ChallengesNum, Standing.rankPrestige, $"{Rank}"));
        foreach (var error in (string[])["update_rank", "更新排名失败", "发起排名对调失败"]) game.ClaimError(error);
    }

    /// <summary>The server has counted it, or the game ended before anybody could say.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AChallengeIsSpentAndPaidOnceThoughTheGameIsKilledAfterIt(bool isAnswered)
    {
        using var game = Enter(Champion);
        game.Run(1);
        var challenges = Standing.ChallengesNum;
        game.Network.Silent = !isAnswered;
        game.Tap(Page + "/arenaInfoItems/threat");
        game.Network.Silent = false;
        // No save is asked for, so the challenge itself must have reached the disk. The second
        // start shows that what the first one made up for isn't paid again.
        for (var start = 0; start < 2; start++)
        {
            game.KillAndRestart();
            Assert.Equal((challenges - 1, 20, 1), (Standing.ChallengesNum, Standing.rankPrestige, Player.DayReward_ChallengeRank));
        }
    }

    [Theory]
    [InlineData("get_team", "获取组队信息失败", Page + "/arenaInfoItems")]
    [InlineData("reward", "领取奖励", "UIDanPanel")]
    public void AnArenaThatCouldNotBeReachedOpensBeforeThePlayersEyes(string method, string failure, string expected)
    {
        using var game = Enter(Contender);
        game.Tap(Page + "/close");
        // The claim is made only when a season is over, so that case needs the days to pass before
        // the arena is entered.
        if (method == "reward") game.App.RegainFocus(3 * TimeUtil.Day);
        game.Run(1);
        game.Network.RefusesOnly = method;
        game.EnterArena();
        // The page goes on trying in the background: after this time it still counts as failed,
        // but no hint stands on the screen.
        game.Run(10.5);
        Assert.Equal((true, ""), (UIColiseumPanel.Instance.HasFailed, game.Toast));
        game.Network.RefusesOnly = null;
        // Nobody presses anything here; the next attempt alone has to open the page.
        game.Run(11);
        Assert.True(game.Shows(expected) && !UIColiseumPanel.Instance.HasFailed);
        foreach (var error in (string[])[method, failure]) game.ClaimError(error);
    }

    [Fact]
    public void WhoseNameIsTakenSeesWhatHeIsCalledAndTheOtherAsHeIs()
    {
        // The first game tells the name and power of the leader. In the second the player asks for
        // that very name: the leader must look the same, and the player gets a name that begins
        // differently.
        var (name, power) = Best(static _ => { }, out _);
        Assert.Equal((name, power), Best(player => player.Name = name, out var own));
        Assert.StartsWith("游侠", own);

        static (string Name, string Power) Best(Action<PlayerInfo> change, out string own)
        {
            using var game = new TestGame(player: player =>
            {
                Contender(player);
                change(player);
            });
            game.EnterArena();
            own = game.Text(Page + "/playerRankItem/name");
            return (game.Text(Page + "/rankingGroup/name"), game.Text(Page + "/rankingGroup/battleText"));
        }
    }

    /// <summary>As only another server would answer.</summary>
    [Theory]
    [InlineData("get_team", "获取竞技场信息失败,请稍后再试")]
    [InlineData("match", "刷新对手失败，稍后重试")]
    public void AnAnswerThatCannotBeReadIsAFailure(string unreadable, string told)
    {
        using var game = new TestGame(folder, player: Contender);
        // Reports success but carries none of the expected data, and does so only for the one
        // method under test.
        game.Network.Speaks = (method, answer) => method == unreadable ? "{\"code\":0}" : answer;
        game.EnterArena();
        Assert.Equal((told, false), (game.Toast, game.Shows(Page + "/load")));
        game.ClaimError("can't be read");
    }

    [Fact]
    public void ADuelThatTheServerDeclinesCostsNothingAndCountsForNoTask()
    {
        using var game = Enter(Champion);
        var challenges = Standing.ChallengesNum;
        // As if another player had moved him meanwhile.
        UIColiseumPanel.Instance.arenaGroupInfo!.rank = 99;
        game.Challenge();
        Assert.Equal(("自身或者对手排名有变动", challenges, 0), (game.Toast, Standing.ChallengesNum, Standing.rankPrestige));
        Assert.Equal(0, Player.DayReward_ChallengeRank);
        game.Run(3);
        // The page has fetched the true ranks by now, so the same press leads to a duel.
        game.Challenge();
        Assert.True(game.Shows("UIArenaResult/sureBtn"));
    }

    [Fact]
    public void ChallengesAreBoughtAndComeEachDayAndALoserIsShownWhereToGrow()
    {
        using var game = Enter(player =>
        {
            Champion(player);
            player.ArenaInfo.ChallengesNum = 0;
            // Marks today's challenges as already given, or the zero set above would be filled up
            // again.
            GameData.ResetChallengesTime();
            GameData.Diamond = 100;
            // Weak soldiers and a weak hero make sure that the duel is lost.
            foreach (var soldier in player.SoldierList.Values) soldier.Grade = 1;
            player.HeroListInfo[3].Grade = player.HeroListInfo[3].starLevel = 1;
            GameData.ChangeArenaHero(3, 0);
        });
        game.TapAndWait(Page + "/arenaInfoItems/threat");
        // With none left, the press on the rival buys one challenge for 30 ingots and doesn't
        // fight yet.
        Assert.Equal((70, 1), (GameData.Diamond, Standing.ChallengesNum));
        game.TapAndWait("UIArenaHeroLackPop/challengeBtn");
        // A loss pays 8 prestige instead of 20 and leaves the rank at 100.
        Assert.Equal((0, 8, "排名：100"), (Standing.ChallengesNum, Standing.rankPrestige, game.Text("UIArenaResult/rankText")));
        game.TapAndWait("UIArenaResult/heroUpBtn");
        Assert.True(game.Shows("UIHeroPanel") && !game.Shows(Page));

        game.Tap("UIMainPanel/battle");
        game.EnterArena();
        game.TapAndWait(Page + "/add");
        // Minus and plus end at an amount of two. With the one bought before, that makes the three
        // in buyChallengesNum.
        foreach (var button in (string[])["subBtn", "addBtn", "buyBtn"]) game.Tap("UIArenaAddCountPop/" + button);
        Assert.Equal((12, 2, 3), (GameData.Diamond, Standing.ChallengesNum, Standing.buyChallengesNum));
        game.App.RegainFocus(TimeUtil.Day);
        game.Run(2);
        // The new day adds five to the two that are left, and the count of those bought starts at
        // zero.
        Assert.Equal((7, 0), (Standing.ChallengesNum, Standing.buyChallengesNum));
    }

    [Fact]
    public void NewRivalsWaitFiveSecondsAndSkippingNeedsTheMonthCard()
    {
        using var game = Enter(Contender);
        // Entering has just drawn rivals, so the wait already runs. After five seconds the first
        // press works, and the one right after it meets a new wait.
        game.Tap(Page + "/refresh");
        Assert.Equal("刷新冷却时间还有5秒", game.Toast);
        game.Run(5);
        game.Tap(Page + "/refresh");
        game.Tap(Page + "/refresh");
        Assert.Equal("刷新冷却时间还有5秒", game.Toast);
        game.Tap(Page + "/jump");
        Assert.Equal(("此功能为月卡特权，您暂未开通月卡", false), (game.Toast, Standing.isJumpAnim));
        Assert.True(game.Shows("UIYueKaPop"));
    }

    [Fact]
    public void TheRankingHoldsEachRankOnceHoweverTheTabsAreSwitched()
    {
        using var game = Enter(Champion);
        var tabs = game.Find(Page)!.All<Toggle>().Where(toggle => toggle.Node.Id == "topToggle").ToArray();
        foreach (var _ in Enumerable.Range(0, 2))
        {
            // Switches without waiting, so that lists still being filled are left and entered
            // again; the last press ends on the ranking.
            foreach (var tab in (int[])[1, 2, 1, 0, 1]) game.Tap(GuideView.MiddleOf(tabs[tab].Node));
            game.Run(6);
            var rows = game.Shown<UIArenaRankInfoItem>(Page + "/rankItemGroup");
            // Range(4, 97) gives the ranks 4 to 100; the first three rows are left out of this
            // comparison. The player's row must stand at Rank - 1, and his name only once.
            Assert.Equal(Enumerable.Range(4, 97).Select(rank => $"{rank}"), rows[3..].Select(row => Text(row, "rankText")));
            Assert.Equal(Rank - 1, Array.IndexOf(rows, rows.Single(row => Text(row, "name") == Player.Name)));
            game.TapAndWait(tabs[0]);
            // A win between the two rounds changes the ranking, so the second round would also
            // notice rows left over from the first.
            game.Challenge();
            game.TapAndWait("UIArenaResult/sureBtn");
        }

        static string Text(Component row, string id) => row.Node.Seek(id)!.Get<Label>()!.Text;
    }

    [Fact]
    public void TheTeamIsChangedHeroByHero()
    {
        using var game = Enter(Contender);
        game.TapAndWait(Page + "/playerRankItem/threat");
        var roster = game.Shown<ArenaHeroSlot>("UIRankChangeHero/myHeroListParent");
        // Rebuilds the order of the roster, by falling rarity and otherwise as in the hero list,
        // to find the slot that belongs to a hero's id.
        var ids = Player.HeroListInfo.Keys.OrderByDescending(id => StaticData.GetInfo<HeroInfo>(id)!.Rarity).ToList();
        game.TapAndWait(roster[ids.IndexOf(5)]);
        Assert.StartsWith("阵容已满员", game.Toast);
        game.Run(3);
        // The team 1, 3, 4 is full, so 5 was refused. Pressing 4 takes it out, pressing the first
        // place takes out 1, and 5 then fills that first gap: 5, 3, 0, where 0 is an empty place.
        game.TapAndWait(roster[ids.IndexOf(4)]);
        game.Tap("UIRankChangeHero/photoList/TeamPlace");
        game.TapAndWait(roster[ids.IndexOf(5)]);
        Assert.Equal([5, 3, 0], Standing.nowHeroID);

        // Pressing the places empties the team. The challenge is then refused without being spent,
        // and the page for the team opens instead.
        foreach (var place in game.Shown<TeamPlace>("UIRankChangeHero/photoList")) game.TapAndWait(place);
        game.Tap("UIRankChangeHero/closeBtn");
        game.Challenge();
        Assert.Equal(("没有英雄，请先上阵英雄", 5, true), (game.Toast, Standing.ChallengesNum, game.Shows("UIRankChangeHero")));
    }

    [Fact]
    public void PrestigeBuysGoodsAndBuffsThatRunOut()
    {
        const int buff = 1, good = 2;
        using var game = Enter(Contender);
        var buffRow = StaticData.GetInfo<RankStoreList>(buff)!;
        var goodRow = StaticData.GetInfo<RankStoreGoodsList>(good)!;
        // Exactly the price of both purchases, so the prestige ends at zero and the next buff
        // can't be paid.
        GameData.AddRankPrestige(buffRow.Cost + goodRow.Cost);
        var attack = StaticData.GetSoldierGradeInfo(1, 50).attack;
        var books = Player.HeroUpLevelDebris;
        UIColiseumPanel.Instance.Select(UIColiseumPanel.StoreTab);
        game.Run(0.1);
        foreach (var (shelf, id, name, cost) in ((string, int, string, int)[])
            [("buffList", buff, buffRow.BuffName, buffRow.Cost), ("goodsList", good, goodRow.GoodsName, goodRow.Cost)])
        {
            // The wares stand in the order of their ids, which begin at 1.
            game.TapAndWait(game.Shown<RankStoreItem>($"{Page}/{shelf}")[id - 1]);
            Assert.Equal((name, $"{cost}"), (game.Text("UIArenaHeroLackPop/wareName"), game.Text("UIArenaHeroLackPop/price/amount")));
            game.TapAndWait("UIArenaHeroLackPop/challengeBtn");
            game.TapAndWait("UICongarGetPop/yesBtn");
        }
        Assert.Equal((0, books + goodRow.GetCount), (Standing.rankPrestige, Player.HeroUpLevelDebris));
        Assert.True(StaticData.GetSoldierGradeInfo(1, 50).attack > attack);
        game.Tap(Page + "/buffList/RankStoreItem");
        Assert.Equal("声望不够！请前去挑战！", game.Toast);

        game.TapAndWait(Page + "/rankBuffBtn");
        Assert.Equal(buffRow.BuffName, game.Text("UIRankAllBuffPop/buffName"));
        // Lets the buff's whole duration pass, after which its entry and the button that lists the
        // buffs must both be gone.
        game.App.RegainFocus(RankBuffs.ChangeToSecond(buffRow));
        game.Run(2);
        Assert.False(game.Shows("UIRankAllBuffPop/buffName") || game.Shows(Page + "/rankBuffBtn"));
    }

    /// <summary>
    /// The part before the slash decides how the page is opened; the labels below the whole path
    /// are what is compared.
    /// </summary>
    [Theory]
    [InlineData("UIHeroPanel/powerTextMesh")]
    [InlineData("UIHeroDataPop/powerTextMesh")]
    [InlineData("UISoldierPanel/battle")]
    [InlineData("UIRankChangeHero/photoList")]
    [InlineData("UIColiseumPanel/playerItem")]
    [InlineData("UIColiseumPanel/rankItemGroup")]
    public void AnOpenPageShowsThePowerThatIsLeftWhenABuffEnds(string place)
    {
        using var game = new TestGame(folder, player: player =>
        {
            Contender(player);
            GameData.GetNewRankBuff(StaticData.Rows<RankStoreList>().First(static row => row.BuffType == RankStoreList.RaisesAttack).ID,
                TimeUtil.Minute);
        });
        game.Run(1);
        var raised = Open();
        game.App.RegainFocus(TimeUtil.Minute);
        game.Run(2);
        // Read from the page that stayed open. It must differ from the raised power and equal what
        // a fresh opening shows, so a half-updated page fails too.
        var left = Read();
        Assert.NotEqual(raised, left);
        Assert.Equal(Open(), left);

        string Open()
        {
            // Goes back to the battle first, so that the second opening builds the page anew and
            // doesn't just find it open.
            UIManager.Instance.HideAllPopUp();
            UIMainPanel.Instance.OpenBattle();
            switch (place.Split('/')[0])
            {
                case "UIHeroPanel": game.Tap("UIMainPanel/hero"); break;
                case "UIHeroDataPop": game.TapAndWait("UIMainPanel/hero", "UIHeroPanel/moreInfoBtn"); break;
                case "UISoldierPanel": game.Tap("PlantItem/plantManageBtn"); break;
                case "UIRankChangeHero":
                    game.EnterArena();
                    game.Tap(Page + "/playerRankItem/threat");
                    break;
                default:
                    game.EnterArena();
                    UIColiseumPanel.Instance.Select(UIColiseumPanel.RankingTab);
                    break;
            }
            // Gives rows and figures time to be filled in before they are read.
            game.Run(6);
            return Read();
        }

        string Read() => string.Join(' ', game.Shown<Label>(place).Select(static label => label.Text));
    }

    /// <summary>
    /// The buff is bought in the arena, but the button checked here is the one on the battle
    /// screen, whose red point may only be seen after the page is closed.
    /// </summary>
    [Fact]
    public void ABuffForPrestigeIsPointedOutWhenThePlayerIsBackInTheBattle()
    {
        using var game = Enter(Contender);
        GameData.AddRankPrestige(100);
        UIColiseumPanel.Instance.Select(UIColiseumPanel.StoreTab);
        game.Run(0.1);
        game.TapAndWait(Page + "/buffList/RankStoreItem");
        game.TapAndWait("UIArenaHeroLackPop/challengeBtn");
        game.TapAndWait("UICongarGetPop/yesBtn");
        game.TapAndWait(Page + "/close");
        Assert.True(game.Shows("UIGamePanel/rankBuffBtn/RedPoint"));
    }
}
