namespace Shanmen.Game.Tests;

public class SettingsTests
{
    [Fact]
    public void AHeadPictureWithoutAnAddressIsNotAskedFor()
    {
        using var game = new TestGame(player: static player =>
        {
            player.GuideTypes = [.. TestGame.AllTutorials];
            player.Head = "NaN";
        });
        game.TapAndWait("UIGamePanel/setBtn");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheSettingsShowThePlayerAndKeepHisSwitches()
    {
        using var game = new TestGame();
        GameData.SavePlayerId("259918");
        game.Tap("UIGamePanel/setBtn");
        game.Run(0.3);
        Assert.Equal(("名号：游侠", "账号：259918", "等级：1"),
            (game.Text("UISetPanel/player"), game.Text("UISetPanel/id"), game.Text("UISetPanel/level")));
        game.Tap("UISetPanel/music");
        game.Tap("UISetPanel/sfx");
        Assert.Equal((false, false), (GameData.PlayerInfo.IsHaveMusic, GameData.PlayerInfo.IsHaveVoice));
        game.Tap("UISetPanel/joinQQGroup");
        Assert.Equal("请检查是否下载并登录了QQ", game.Toast);
        game.Run(1.6);

        // A login restarts the game, with what was chosen.
        game.Tap("UISetPanel/weichatBtn");
        game.Run(0.2);
        Assert.Equal(GameStart.Loading, SceneManager.Instance.CurrentName);
        game.RunUntil(() => game.Shows("UIGamePanel/setBtn"), 5);
        game.Tap("UIGamePanel/setBtn");
        Assert.False(game.Find("UISetPanel/music")!.Get<Toggle>()!.IsOn);
    }
}
