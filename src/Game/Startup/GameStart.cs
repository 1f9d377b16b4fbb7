namespace Shanmen.Game.Startup;

/// <summary>Puts a game together: the shared content, an app, its first scene.</summary>
public static class GameStart
{
    public const string Loading = SceneManager.LoadingScene, Main = SceneManager.MainScene;

    /// <summary>Everything that never changes, read from the folder beside the program.</summary>
    public static Content LoadContent(string? folder = null) => new(folder ?? Content.FindFolder(), typeof(GameStart).Assembly);

    /// <summary>
    /// A game that stands before its first step. Where it begins with another scene than the loading one, the clock is asked at once.
    /// </summary>
    public static App Start(Content content, AppOptions options, string scene = Loading, ServerLink? server = null)
    {
        var app = new App(content, options);
        app.SetService(server ?? new ServerLink());
        if (scene != Loading) TimeManager.Instance.Init();
        SceneManager.Instance.LoadScene(scene);
        return app;
    }
}
