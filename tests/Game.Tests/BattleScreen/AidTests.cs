/*
 * Plays through the aid that a flying pigeon offers during a boss fight, from the flight over the
 * page to the end of the effect. Most tests start a real game, put one soldier on the field, take
 * an aid through the pop-up and then read the buff values of that soldier and of newly enlisted
 * ones. Game time moves only in calls of Run, RunUntil and Take, so the waits are part of what is
 * asserted: an aid lasts three minutes, and one that follows another begins a second late. Buffs
 * are kept per soldier, so old and new soldiers can differ.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class AidTests
{
    static UIHelpPop Pop => UIManager.Instance.GetBase<UIHelpPop>()!;

    static TestGame StartWithSoldier(out Soldier soldier)
    {
        var game = Start(level: 20);
        GameData.UpgradePlant(1, 1);
        soldier = Enlist();
        // So much health keeps the soldier alive through the minutes of fighting that the tests
        // let pass before they read its buffs.
        soldier.SetHp(BigInteger.Pow(10, 30));
        return game;
    }

    static Soldier Enlist()
    {
        Runner.Production(1);
        // Production adds to the end of the list, so the last entry is the soldier just made.
        return SoldierManager.Instance.soldierList[^1];
    }

    /// <summary>Takes the aid that the pigeon brings, whichever of the two a test wants.</summary>
    static void Take(TestGame game, string title)
    {
        UIManager.Instance.ShowPopUp<UIHelpPop>();
        while (game.Text("UIHelpPop/aidName") != title) Pop.SwichBuff(false);
        game.Run(0.3);
        game.Tap("UIHelpPop/videoGetBtn");
    }

    [Fact]
    public void ThePigeonBringsABoxToABossFight()
    {
        using var game = Start(level: 20);
        CallBoss();
        game.RunUntil(() => game.Shows("UIGamePanel/helpFlyObject"), 10, "The pigeon");
        var flyer = UIGamePanel.Instance.helpFlyObject;
        var (low, high) = (flyer.Node.Y, flyer.Node.Y);
        var task = UIGamePanel.Instance.mission.Node;
        // 140 steps of 0.1 seconds follow the flight for 14 seconds, long enough to meet its
        // lowest and highest point.
        for (var i = 0; i < 140; i++)
        {
            game.Run(0.1);
            // The corner moved by the full height along Y is the one that could run into the
            // mission plate.
            Assert.False(task.Contains(flyer.Node.ToWorld(flyer.Node.Corner + flyer.Node.Size * Vector2.UnitY)));
            low = Math.Min(low, flyer.Node.Y);
            high = Math.Max(high, flyer.Node.Y);
        }
        Assert.InRange(low, 310, 325);
        Assert.InRange(high, 495, 510);

        game.Tap("UIGamePanel/helpFlyObject");
        // A second start right after the tap must not cancel the offer. It is still closed after
        // 0.5 seconds and open after 1.7.
        flyer.StartFlyHelpObject();
        game.Run(0.5);
        Assert.False(game.Shows("UIHelpPop"));
        game.Run(1.2);
        Assert.Equal("江湖救急", game.Text("UIHelpPop/ribbon"));
        Assert.False(flyer.Active);
        // Full scale and no offset mean that the opening movement has run to its end.
        Assert.Equal((Vector2.One, Vector2.Zero), (Pop.Node.Seek("body")!.Scale, Pop.Node.Seek("body")!.Position));

        // Nobody taps the next one.
        game.Tap("UIHelpPop/closeBtn");
        flyer.StartFlyHelpObject();
        game.Run(17);
        // Untapped, the pigeon is still there after 17 seconds and has gone by 20.
        Assert.True(flyer.Active);
        game.RunUntil(() => !flyer.Active, 3);
    }

    [Fact]
    public void ThePigeonFliesOnWhenTheBossHasFallen()
    {
        using var game = Start(level: 21);
        // The next level has nothing to announce.
        GameData.PlayerInfo.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        CallBoss();
        game.RunUntil(() => game.Shows("UIGamePanel/helpFlyObject"), 10, "The pigeon");
        Kill();
        game.Run(7);
        game.Tap("UIGamePanel/helpFlyObject");
        // Its offer waits for a player who turns away, and for the tutorial that begins when he is back.
        game.Tap("UIMainPanel/hero");
        game.Run(4);
        Assert.False(game.Shows("UIHelpPop"));
        // Taking the guide out of the finished ones makes the tutorial start again on the return
        // to the battle.
        GameData.PlayerInfo.GuideTypes.Remove(GuideType.SpeedUpGuide);
        game.Tap("UIMainPanel/battle");
        game.Run(2);
        new Pupil(game).Learn(GuideType.SpeedUpGuide);
        game.Tap("UISpeedUpPanel/succeedClose");
        game.RunUntil(() => game.Shows("UIHelpPop"), 2, "The offer");
    }

    [Fact]
    public void AnAidThatWasTakenComesThoughItsWindowIsClosedAtOnce()
    {
        using var game = StartWithSoldier(out var soldier);
        Take(game, "攻击速度");
        // The speed aid is already running, so this one is due only a second later, when its
        // window has long been closed.
        Take(game, "攻击力提升");
        game.Tap("UIHelpPop/closeBtn");
        game.Run(1.1);
        // Attack is a percentage: 100 without an aid, 120 with it.
        Assert.Equal(120, soldier.JHJJBuff_Attack);
    }

    [Fact]
    public void AnAidHelpsEverybodyForItsTime()
    {
        using var game = StartWithSoldier(out var soldier);
        Take(game, "攻击速度");
        Assert.Equal("03:00", game.Text("UIQiText/text"));
        Assert.Equal((1.2f, 1.2f), (soldier.JHJJBuff_Speed, Enlist().JHJJBuff_Speed));

        // The next one takes its place after a second. Soldiers on the field keep the first one, too.
        Take(game, "攻击速度");
        Assert.False(game.Shows("UIQiText"));
        game.Run(1.1);
        // The two factors multiply on a soldier who has lived through both: 1.2 * 1.2 = 1.44.
        Assert.Equal(1.44f, soldier.JHJJBuff_Speed, 0.001f);
        // The second aid began one second after its tap. 1.1 + 179.2 = 180.3 seconds after the tap
        // it has run for 179.3 of its 180, and the 0.7 left are rounded up to 00:01.
        game.Run(179.2);
        Assert.Equal("00:01", game.Text("UIQiText/text"));
        var last = Enlist();
        Assert.Equal(1.2f, last.JHJJBuff_Speed);
        game.Run(1.5);
        Assert.Equal((1f, 1f), (last.JHJJBuff_Speed, Enlist().JHJJBuff_Speed));
        Assert.False(game.Shows("UIQiText"));

        Take(game, "攻击力提升");
        // No aid is running any more, so this one works at once, without the second of waiting.
        Assert.Equal(120, last.JHJJBuff_Attack);
    }

    [Fact]
    public void InnerPowerComesBackWithinHalfAMinute()
    {
        using var game = Start(level: 20);
        UIManager.Instance.ShowPopUp<UIHelpPop>().SwichBuff(true);
        game.Run(0.3);
        game.Tap("UIHelpPop/videoGetBtn");
        var gained = 0;
        for (var second = 0; second < 35; second++)
        {
            GameData.PlayerInfo.MagicPower = 0;
            game.Run(1);
            // Power is emptied each second and only whole fives are counted, which leaves out
            // small gains from elsewhere: 7 counts as 5. The sum of 150 is thus 30 portions of 5.
            gained += GameData.PlayerInfo.MagicPower / 5 * 5;
        }
        Assert.Equal(150, gained);
    }

    [Fact]
    public void ARetreatEndsTheAid()
    {
        using var game = StartWithSoldier(out _);
        Take(game, "攻击力提升");
        Runner.Restart();
        game.Run(0.5);
        Assert.False(game.Shows("UIQiText"));
        // A soldier enlisted after the restart has the plain 100 percent again.
        Assert.Equal(100, Enlist().JHJJBuff_Attack);
    }
}
