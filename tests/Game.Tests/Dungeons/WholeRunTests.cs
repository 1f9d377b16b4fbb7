/*
 * Plays a dungeon difficulty from setting out to its final result, with a player whom the
 * simulator has grown to the upper level in that difficulty's table row. The loop answers
 * whichever screen shows, and a lost point fails the test at once. Afterwards the run's record
 * must show the difficulty as finished and its places as occupied.
 */
using Shanmen.Game.Balance;
using static Shanmen.Game.Tests.Travels;

namespace Shanmen.Game.Tests;

public class WholeRunTests
{
    static readonly string[] wanted =
    [
        "UIEctypePointResultPop/winBtn", "UIEctypePointResultPop/fristFailBtn", "UIRevivePop/adRevive",
    ];

    /// <summary>The average player, at the last level that a difficulty is said to suit, only leads on: his school fights.</summary>
    [Theory]
    [InlineData(EctypeLevel.Easy)]
    [InlineData(EctypeLevel.Master3)]
    public void ADifficultyCanBeClearedByThoseWhomItSuits(EctypeLevel difficulty)
    {
        var level = (int)difficulty;
        // Row IDs are one ahead of the enum's value, which itself indexes itemList and
        // FinishEctype.
        var suited = Tables.Of(TestGame.Content).Find<EctypeGradeInfo>(level + 1)!.UpperLevel;
        var grown = Playthrough.Of(TestGame.Content, seed: 1, until: suited).Record;
        grown.GuideTypes = [.. TestGame.AllTutorials];
        grown.EctypeData = new();
        using var game = new TestGame(player: _ =>
        {
            GameData.SaveNewPlayerInfo(grown);
            grown.FunctionTypes = [.. Features.Due(grown.MaxLevel)];
            GameData.ChangeEctypeUnLockLevel(level);
        });
        game.OpenDungeons();
        game.BeginRun(level);
        while (!game.Shows("UIEctypeResultPop"))
        {
            game.Run(1);
            Assert.False(game.Shows("UIEctypePointResultPop/failBtn"), $"Lost after {Progress.EctypeMaxPoint[difficulty]} points.");
            // One screen is answered per pass, results and revival before deploying or walking on.
            if (wanted.FirstOrDefault(game.Shows) is { } button) game.TapWhenShown(button);
            else if (game.Shows("uiEctypeHeroUp")) game.DeployAgain();
            else if (game.Shows("UIEctypePanel/fightBtn")) game.EnterPoint();
        }
        Assert.True(Progress.FinishEctype[level]);
        Assert.Equal(DungeonRun.PlacesOf(level).Count, Progress.OccupyNum);
        game.TapWhenShown("UIEctypeResultPop/winBtn");
        // After Easy this pop-up must follow, after Master3 it must not.
        Assert.Equal(difficulty != EctypeLevel.Master3, game.Shows("UIEctypePointFinlshPop"));
    }
}
