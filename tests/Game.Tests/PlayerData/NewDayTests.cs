/*
 * Plays games on a save folder across midnight and checks what the new day brings. One test uses
 * up every gift, lets a day pass with the game open or killed, and expects each gift to light its
 * red point by itself. The other counts Event_NewDay over several starts on the same folder, so
 * its expected numbers are running totals.
 */
using static Shanmen.Game.Tests.Shopper;

namespace Shanmen.Game.Tests;

public sealed class NewDayTests : TestsOnDisk
{
    /// <summary>
    /// Four of the gifts share the store's point, so one of them can be tested only when the other
    /// three are used up.
    /// </summary>
    const string Store = "UIMainPanel/shop/RedPoint", Arena = "UIGamePanel/arenaBtn/RedPoint", Boost = "UIGamePanel/goldBoost/red";

    /// <summary>What waits for the player each day, how he uses it up, and the red point that calls him to it.</summary>
    static readonly (string What, Action UseUp, string RedPoint)[] gifts =
    [
        ("ingots", () => GameData.FreeIngots.Add(IngotSection.FreeADay), Store),
        ("tickets", () => GameData.FreeTickets.Add(CoinTicket.FreeADay), Store),
        ("goods", () =>
        {
            DailyStore.Renew();
            for (var slot = 0; slot < DailyStore.FreeSlots; slot++) GameData.RecordXiaKeIsBuy(slot, isBuy: true);
        }, Store),
        ("month card", () => GameData.YueKaVIPIsGet(isGet: true), Store),
        ("challenges", () =>
        {
            // The number is read after the reset, so that exactly what is then available gets
            // used.
            GameData.ResetChallengesTime();
            GameData.UseChallengesNum(Player.ArenaInfo.ChallengesNum);
        }, Arena),
        ("gold boosts", () => GameData.GoldBoosts.Add(GameData.MostGoldDoubles), Boost),
    ];

    /// <summary>No screen has been opened since yesterday, when nothing was left.</summary>
    [Theory]
    [InlineData("open"), InlineData("killed")]
    public void EachGiftOfTheDayCallsInTheMorning(string night)
    {
        // Without an open month card its gift could never call.
        using var game = Enter(folder, player: static _ => GameData.YueKaVIP(isOpen: true));
        game.Tap("UIMainPanel/battle");
        foreach (var gift in gifts)
        {
            foreach (var other in gifts) other.UseUp();
            // The gifts were used up behind the screens' backs, so the points are told to look
            // again.
            EventSystem.Broadcast(Const.Event_ColiseumRedPos);
            EventSystem.Broadcast(Const.Event_GetGoldTimeChange);
            game.Run(0.1);
            // A point that was already lit would make the check of the next morning worthless.
            Assert.False(game.Shows(gift.RedPoint), $"{gift.RedPoint} calls though nothing is left.");
            // Saved synchronously, so that a killed game finds the used-up gifts on disk.
            GameData.SaveDataImmediate(isAsync: false);
            if (night == "killed") game.KillAndRestart(secondsOff: TimeUtil.Day);
            else game.Wait(TimeUtil.Day);
            // Only after the night, because the new day gives all the gifts back.
            foreach (var other in gifts)
                if (other != gift) other.UseUp();
            game.Run(1.1);
            Assert.True(game.Shows(gift.RedPoint), $"Nothing calls to the new day's {gift.What}.");
        }
    }

    int days;

    /// <summary>Each start is on the same morning.</summary>
    TestGame Start() => new(folder, player: _ => EventSystem.onBroadcastEvent += (id, _) => days += id == Const.Event_NewDay ? 1 : 0);

    /// <summary>
    /// The number announced is the total since the test began, not what this run adds.
    /// </summary>
    void Expect(TestGame game, int announced, double after = 1)
    {
        game.Run(after);
        Assert.Equal(announced, days);
    }

    [Fact]
    public void ANewDayIsAnnouncedOnceHoweverItComes()
    {
        using (var game = Start())
        {
            Expect(game, 0);
            // Brings the clock to three seconds before midnight: one second later nothing has
            // happened, five more cross into the new day.
            game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 3);
            Expect(game, 0);
            Expect(game, 1, after: 5);
            // An hour stays within the day, three days away bring one announcement and not three,
            // and a minute adds none.
            foreach (var (away, announced) in new[] { (TimeUtil.Hour, 1), (3 * TimeUtil.Day, 2), (TimeUtil.Minute, 2) })
            {
                game.App.LoseFocus();
                game.App.RegainFocus(away);
                Expect(game, announced);
            }
            game.App.LoseFocus();
        }
        // For this player the clock was set back by days.
        for (var start = 0; start < 2; start++)
        {
            using var game = Start();
            // The first start raises the total from 2 to 3, the second leaves it there.
            Expect(game, 3);
            game.App.LoseFocus();
        }
    }
}
