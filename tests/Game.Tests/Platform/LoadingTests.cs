namespace Shanmen.Game.Tests;

public class LoadingTests
{
    [Fact]
    public void Look()
    {
        using var game = new TestGame(scene: "Load");
        game.Run(1.3);
        game.SavePicture("/tmp/srv/load.png");
        game.Tap("ageBtn");
        game.Run(0.5);
        game.SavePicture("/tmp/srv/load2.png");
        Assert.Empty(game.Errors);
    }
}
