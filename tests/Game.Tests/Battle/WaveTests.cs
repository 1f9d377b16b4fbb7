/*
 * Checks the order and the timing in which enemies and bosses follow one another. The tests kill,
 * call or lose an enemy through the shared Runner and UIGamePanel, advance the game in small
 * steps, and compare the enemy on the field with the player's level and wave. Waits are tested
 * from both sides, shortly before and shortly after the expected moment. The last test presses
 * random buttons and checks after every step that no gap grows too long and that two enemies never
 * stand there together.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class WaveTests
{
    static PlayerInfo Player => GameData.PlayerInfo;

    [Fact]
    public void WavesGoRoundUntilTheBossIsCalled()
    {
        using var game = Start();
        // With the automatic boss off the third wave leads back to the first, which is why 1
        // follows 3 in the list.
        UIGamePanel.Instance.SwitchAutoBoss(false);
        foreach (var next in (int[])[2, 3, 1])
        {
            Kill();
            Assert.Equal(next, Player.Wave);
            game.Run(0.75);
            Assert.False(Runner.enemy!.IsDie);
        }

        CallBoss();
        Assert.Equal(0, Enemies);
        // The boss takes about 2 s to come: nobody at 1.9 s, and there at 2.1 s.
        game.Run(1.9);
        Assert.Equal(0, Enemies);
        game.Run(0.2);
        Assert.Equal(StaticData.GetInfo<LevelInfo>(1)!.BossID, Runner.enemy!.EnemyID);
        // His time starts when he appears, so at most the 0.2 s of the last run may be gone from
        // it.
        Assert.InRange(StaticData.GetInfo<LevelInfo>(1)!.Boss_Time - Runner.bossTime, 0, 0.2f);

        Kill();
        Assert.Equal((2, 1), (Player.Level, Player.Wave));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABossThatGetsAwayIsFollowedByTheFirstWave(bool isGivenUp)
    {
        using var game = Start(level: 2);
        game.MeetBoss();
        if (isGivenUp) UIGamePanel.Instance.GiveUp();
        else game.RunUntil(() => Runner.isBossEscape, StaticData.GetInfo<LevelInfo>(2)!.Boss_Time + 1);
        Assert.Equal(1, Player.Wave);
        // A boss who is getting away can no longer be hit, although he is still on the field for
        // about 2 s.
        Assert.False(Runner.enemy!.Hit(1000));

        game.Run(1.9);
        Assert.Equal(1, Enemies);
        game.Run(0.2);
        Assert.Equal(0, Enemies);
        Assert.False(game.Shows("UIGamePanel/bassEscapeYetTip"));
        game.Run(1);
        Assert.True(game.Shows("UIGamePanel/bassEscapeYetTip"));
        // The times add up from the escape: 1.9 s still there, 2.1 s gone, 3.1 s the tip shows,
        // 4.8 s still empty, 5.2 s the first wave. The new enemy thus comes about 3 s after the
        // boss has left.
        game.Run(1.7);
        Assert.Equal(0, Enemies);
        game.Run(0.4);
        Assert.Equal(Player.MonstersList[0], Runner.enemy!.EnemyID);
        Assert.False(Runner.isBoss);
    }

    [Fact]
    public void AMissingEnemyOrWaveNeverStopsTheBattle()
    {
        using var game = Start(level: 2);
        game.HasImpossibleRecord = true;
        // Waves count from 1, so wave 7 lies outside this list of two. The battle falls back to
        // wave 1, finds no record for enemy 999 and goes on to wave 2, where enemy 1 stands. Each
        // of the two stumbles logs an error, and both are claimed below.
        Player.MonstersList = [999, 1];
        Player.Wave = 7;
        Runner.CutEnemy();
        game.Run(0.1);
        Assert.Equal((1, 2), (Runner.enemy!.EnemyID, Player.Wave));
        game.ClaimError("波次索引越界");
        game.ClaimError("敌人信息为空");
    }

    [Fact]
    public void TheBattleGoesOnAfterAVisitToTheLoadingScene()
    {
        using var game = Start(level: 5);
        CallBoss();
        game.Run(3);
        Runner.BackLoad();
        game.Run(0.5);
        Assert.False(Runner.Alive);
        game.RunUntil(() => Runner.enemy is not null, 20);
        // The boss fight survives the visit: a boss stands there again, and not the enemy of a
        // wave.
        Assert.Equal((1, true), (Enemies, Runner.isBoss));
    }

    /// <summary>Presses every button at any moment. Between two enemies no more than the longest announced wait may pass.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void WhateverIsPressedOneEnemyStandsThere(int seed)
    {
        // Three seconds after a boss that got away, two more when another one was called meanwhile.
        const double LongestWait = 5.2;
        using var game = Start(level: 18, best: 30, seed);
        // The seed fixes the whole sequence of presses, so a failing case can be repeated.
        var random = new Random(seed);
        var nextPress = 0.0;
        var empty = 0.0;
        (string Name, Action Press)[] buttons =
        [
            ("kill", () => Runner.enemy?.Hit(Runner.enemy.HP)),
            ("kill", () => Runner.enemy?.Hit(Runner.enemy.HP)),
            ("hit", () => Runner.enemy?.Hit(Runner.enemy.HP / 2)),
            ("boss", CallBoss),
            ("give up", UIGamePanel.Instance.GiveUp),
            ("auto", () => UIGamePanel.Instance.SwitchAutoBoss(!UIGamePanel.Instance.isBoss)),
            ("time", () => Runner.bossTime = Math.Min(Runner.bossTime, 0.5f)),
            ("retreat", Runner.Restart),
            ("dungeon", () =>
            {
                // These seconds pass inside the press and count neither for time nor for empty.
                // The field must be without enemies when the dungeon is left.
                Runner.Cut(LevelMode.Turbulent);
                game.Run(random.NextDouble() * 3);
                Assert.Equal(0, Enemies);
                Runner.Cut(LevelMode.Level);
            }),
        ];
        var presses = new List<string>();
        for (var time = 0.0; time < 400; time += 1 / 30.0)
        {
            if (time >= nextPress)
            {
                // The product of two random numbers favours short gaps: between 0 and 6 s, 1.5 s
                // on average, so that many presses fall into a wait that is still running.
                nextPress = time + random.NextDouble() * random.NextDouble() * 6;
                var (name, press) = buttons[random.Next(buttons.Length)];
                presses.Add($"{time:0.00} {name}");
                press();
            }
            game.Run(1 / 30.0);
            // Any enemy sets the count back to 0. At 30 steps a second the limit of 5.2 s is
            // reached after about 156 empty steps in a row.
            empty = Enemies == 0 ? empty + 1 / 30.0 : 0;
            Assert.True(Enemies <= 1 && empty < LongestWait,
                $"{Enemies} enemies for {empty:0.0} s at {time:0.00}, level {Player.Level} wave {Player.Wave}, "
                + $"after {string.Join(", ", presses.TakeLast(6))}");
        }
    }
}
