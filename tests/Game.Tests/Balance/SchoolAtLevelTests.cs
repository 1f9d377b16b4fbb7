/*
 * Writes the record of a school at a given level to disk, starts a game from that folder and lets
 * it run for 20 seconds. After that no guide, pop-up or toast may show, and no reward of earlier
 * levels may wait to be claimed.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

public sealed class SchoolAtLevelTests : TestsOnDisk
{
    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    [InlineData(301)]
    public void TheGameGoesOnThereAndNothingInterrupts(int level)
    {
        SchoolAtLevel.Write(TestGame.Content, level, folder);
        // The callback changes nothing, so the game plays the record that was just written.
        using var game = new TestGame(folder, player: static _ => { });
        game.Run(20);
        Assert.Equal(level, GameData.PlayerInfo.MaxLevel);
        Assert.False(Guides.IsRunning);
        Assert.Empty(UIManager.Instance.OpenPopUps);
        Assert.Equal("", game.Toast);
        // Of the three levels only 301 must have dungeons beyond Elite; 1 and 60 must not.
        Assert.Equal(level > 200, DungeonRun.GetNowMaxLevel() > (int)EctypeLevel.Elite);
        Assert.Equal(DungeonRun.GetNowMaxLevel(), (int)DungeonRun.Record.NewUnlockEctype);
        // Nothing is left to be taken that belongs to levels long passed.
        Assert.DoesNotContain(StaticData.Rows<WorldStage>(),
            static stage => GameData.IsPassed(stage) && !GameData.IsReceived(stage) || UIWorldMapTimeReward.Waits(stage));
        Assert.DoesNotContain(Achievement.All, static ladder => ladder.CanBeClaimed);
        Assert.DoesNotContain(Enumerable.Range(0, DungeonRun.Difficulties), Prizes.HasLevelChest);
        // Only the highest level goes on to the arena, where it has to stand in the last stage.
        if (level < 301) return;
        game.EnterArena();
        Assert.Equal(Seasons.LastStage, ArenaGame.Standing.Dan);
    }
}
