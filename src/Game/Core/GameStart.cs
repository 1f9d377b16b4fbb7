namespace Shanmen.Game;

/// <summary>Puts a game together: the shared content, an app, its first scene.</summary>
public static class GameStart
{
    /// <summary>Everything that never changes, read from the folder beside the program.</summary>
    public static Content LoadContent(string? folder = null) => new(folder ?? Content.FindFolder(), typeof(GameStart).Assembly);

    /// <summary>A game that stands before its first step.</summary>
    public static App Start(Content content, AppOptions options, string scene = "Main6")
    {
        var app = new App(content, options);
        SceneManager.Instance.LoadScene(scene);
        return app;
    }
}
