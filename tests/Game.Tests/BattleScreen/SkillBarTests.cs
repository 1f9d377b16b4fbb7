/*
 * Drives a running game with taps and simulated seconds, and checks the hero skill buttons of the
 * fight screen: their price in inner power, cooldowns, locked and empty places, bonds and
 * cutscenes. Many tests begin with StartWithHero, which puts hero 5 into place 0, then compare the
 * shown texts with the state behind them. That state is reached through static members such as
 * GameData and Runner, so a test creates its TestGame before it touches them and disposes of it at
 * the end.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class SkillBarTests
{
    /// <summary>
    /// Looked up at each use instead of being stored, so a test gets the player that GameData holds
    /// at that moment.
    /// </summary>
    static PlayerInfo Player => GameData.PlayerInfo;

    /// <summary>
    /// The level must be the one that opens heroes, and hero 5 is unlocked before he is put into
    /// place 0. The caller owns the game and has to dispose of it.
    /// </summary>
    static TestGame StartWithHero()
    {
        var game = Start(level: OpensAt(FunctionType.Hero));
        GameData.UnlockNewHero(5);
        GameData.ChangeUpHero(5, 0);
        return game;
    }

    [Fact]
    public void AStuntCostsInnerPowerAndCoolsDown()
    {
        using var game = StartWithHero();
        var row = StaticData.GetInfo<SkillInfo>(5)!;
        var cost = int.Parse(row.Parameter4);
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.Equal(100 - cost, Player.MagicPower);
        Assert.Equal($"{100 - cost}/100", game.Text("UIGamePanel/gameSkillPanel/progressImage"));
        // The second tap falls into the cooldown, so it must not charge the price again.
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.Equal(100 - cost, Player.MagicPower);
        // About 2.7 seconds of the cooldown are left, which the label must show as a whole 3. The
        // 3 seconds run afterwards pass its end by 0.3.
        game.Run(row.CD1 - 2.7);
        Assert.StartsWith("<color=#58E540>3</color>", game.Text("UIGamePanel/skillItemList/time"));
        game.Run(3);
        Assert.False(game.Shows("UIGamePanel/skillItemList/time"));

        // One point short of the price. The cooldown is over by now, so only the lack of power can
        // refuse this tap.
        Player.MagicPower = cost - 1;
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.Equal("内力恢复", game.Text("UIHelpPop/aidName"));
        Assert.Equal(cost - 1, Player.MagicPower);
    }

    [Fact]
    public void InnerPowerComesBackWhileHeroesAreRaised()
    {
        using var game = StartWithHero();
        Player.MagicPower = 0;
        // The hero is raised in every second of the wait, so a recovery that started anew with
        // each upgrade would stay at 0. With an interval of 3 the loop runs 4 seconds, one more
        // than a point needs.
        for (var second = 0; second < StaticData.JibanNeiLiHuiFu() + 1; second++)
        {
            GameData.UpgradeHero(5);
            game.Run(1);
        }
        Assert.Equal("1/100", game.Text("UIGamePanel/gameSkillPanel/progressImage"));
    }

    [Fact]
    public void ABondLowersTheCostAtOnce()
    {
        using var game = StartWithHero();
        // Read before the bonds are unlocked, as it is the undiscounted price that the later
        // payment must stay below.
        var listed = int.Parse(game.Text("UIGamePanel/skillItemList/expend"));
        foreach (var bond in StaticData.Rows<JiBanList>()) GameData.UnLockNewJiban(bond.ID);
        // Level and price belong to the button.
        game.Tap("UIGamePanel/skillItemList/btn/plate");
        Assert.InRange(100 - Player.MagicPower, 1, listed - 1);
    }

    [Fact]
    public void ThePowersShownFollowNewHeroesAndTheArenasBuffs()
    {
        using var game = StartWithHero();
        GameData.UpgradePlant(1, 100);
        PlantManage.Instance!.UpdateState();
        foreach (var hero in StaticData.Rows<HeroInfo>())
        {
            Goods.GiveHero(hero.ID);
            AssertShown();
        }
        // The buff lasts as long as the absence passed to RegainFocus below, so the powers are
        // compared both with it and after its time.
        GameData.GetNewRankBuff(1, TimeUtil.Minute);
        AssertShown();
        game.App.RegainFocus(TimeUtil.Minute);
        AssertShown();

        void AssertShown()
        {
            // The labels get two seconds to catch up. The expected numbers are then worked out
            // afresh, because each hero or buff changes them.
            game.Run(2);
            var workshop = StaticData.GetSoldierGradeInfo(1, Player.SoldierList[1].Grade).battle;
            Assert.Equal((Tools.ToFormat(workshop), StaticData.GetAllBattle()), (game.Text("PlantItem/attack"), game.Text("allPowerText")));
        }
    }

    [Fact]
    public void StuntsWaitWhileTheFieldMarchesOn()
    {
        using var game = StartWithHero();
        Runner.CutScene();
        // The places without a hero have nothing to hold back.
        Assert.Single(game.Find("UIGamePanel")!.All<UIGameSkillItem>(), static item => item.Node.Child("black2")!.Active);
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.Equal(100, Player.MagicPower);
        // The same tap that cost nothing during the cut must cost something once it has ended.
        game.RunUntil(() => !Runner.isCuting, 5);
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.True(Player.MagicPower < 100);
    }

    [Fact]
    public void PlacesOpenWithTheirLevels()
    {
        using var game = Start(level: OpensAt(FunctionType.Hero));
        // Heroes have just opened here, so the next place must still name the level at which
        // HeroPos2 opens.
        Assert.Equal((false, $"{OpensAt(FunctionType.HeroPos2)}关解锁"),
            (game.Shows("UIGamePanel/gameSkillPanel/Zero"), game.Text("UIGamePanel/skillItemList/unLockText")));
        game.Tap("UIGamePanel/skillItemList/btn");
        Assert.True(game.Shows("UIHeroPanel"));
    }

    [Fact]
    public void AnEmptyPlaceLeadsToTheStrongestHeroWhoIsFree()
    {
        using var game = new TestGame(player: static player =>
        {
            MidGame.Fill(player);
            // Emptied before the game starts. The index matches ElementAt(2) below, which picks
            // the button of this place.
            player.nowHeroID[2] = 0;
        });
        var free = KnownHero.All.Where(static hero => hero.IsOwned && !hero.IsInLineUp).ToList();
        // With a single free hero, the choice of the strongest would prove nothing.
        Assert.True(free.Count > 1);
        game.Tap(game.Find("UIGamePanel/gameSkillPanel")!.All<UIGameSkillItem>().ElementAt(2).btn);
        Assert.Equal(free.MaxBy(static hero => hero.PowerWith(hero.Stars)).ID, HeroGame.Shown);
    }

    /// <summary>
    /// The last number names the expected source: 1 is CD1, 2 is CD2, and 0 is the fixed 30
    /// seconds. Hero 5 thus goes from CD1 at 0 to CD2 at 1 and to 30 at 5.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(5, 1, 2)]
    [InlineData(5, 5, 0)]
    [InlineData(7, 0, 1)]
    public void CooldownsGoByStars(int hero, int more, int column)
    {
        using var game = StartWithHero();
        var row = StaticData.GetInfo<SkillInfo>(hero)!;
        Assert.Equal(column switch { 1 => row.CD1, 2 => row.CD2, _ => 30 }, UIGameSkillPanel.GetHeroCD(hero, more));
    }

    [Fact]
    public void SwappedHeroesKeepCoolingDownAndTakeTheirBarsAlong()
    {
        using var game = Start(level: OpensAt(FunctionType.HeroPos2));
        LineUp(5, 4);
        game.Tap("UIGamePanel/skillItemList/btn");
        var bars = UIGamePanel.Instance.heroEnergyParent.Children;
        // Taken before the swap, since the bars keep their order as children and only trade
        // positions.
        var (first, second) = (bars[0].WorldPosition, bars[1].WorldPosition);
        LineUp(4, 5);
        // The first place must still be waiting, or swapping heroes would be a way around the
        // cooldown.
        Assert.False(UIGamePanel.Instance.gameSkillPanel.skillItemList[0].IsReady);
        Assert.Equal((second, first), (bars[0].WorldPosition, bars[1].WorldPosition));
    }

    [Fact]
    public void CoinsCircleOnTheFieldWhileTheGoldBoostRuns()
    {
        using var game = Start();
        GameData.AddGetGoldDoubleTime(5);
        Assert.Equal(1, Coins());
        Runner.Cut(LevelMode.Turbulent);
        game.Run(1.1);
        Assert.Equal(0, Coins());
        Runner.Cut(LevelMode.Level);
        game.Run(1.1);
        Assert.Equal(1, Coins());
        // Even if only the time on the level field counts, 1.1 + 4 = 5.1 seconds have passed, more
        // than the 5 of the boost.
        game.Run(4);
        Assert.Equal(0, Coins());

        static int Coins() => ObjectPool.Instance!.GetSubPoolActive("effect_miaoshoukongkong_1")!.Count;
    }
}
