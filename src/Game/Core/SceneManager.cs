namespace Shanmen.Game;

/// <summary>Shows one scene at a time: the loading screen or the game.</summary>
public sealed class SceneManager : Singleton<SceneManager>
{
    public const string LoadingScene = "Load", MainScene = "Main6";

    Node? current;

    /// <summary>The root of everything that ends with the scene.</summary>
    public Node Current => current is { Alive: true } ? current : current = App.Current.Scene.Root.Add("Scene");

    public string CurrentName { get; private set; } = "";

    public int SceneTag { get; private set; }

    protected override void Init() => SceneTag = 0;

    /// <summary>
    /// Ends the scene and begins the other one with the next step, so that what the caller still clears away
    /// (timers, registrations) can't be the new scene's.
    /// </summary>
    public void LoadScene(string sceneName) => App.Current.Post(() => Begin(sceneName));

    /// <summary>Leaves the main scene for the loading scene, without its timers and listeners.</summary>
    public void BackToLoading()
    {
        LoadScene(LoadingScene);
        App.Current.Timers.CleanAllTimeTask();
        EventSystem.ClearAllEvent();
    }

    /// <summary>Makes a scene ready in the background. The current one stays until the other begins.</summary>
    public SceneLoading LoadSceneAsync(string sceneName) => new(sceneName);

    void Begin(string sceneName)
    {
        var app = App.Current;
        current?.Destroy();
        CurrentName = sceneName;
        current = Layouts.Of(app.Content).Make(app.Scene, sceneName, null);
        current.SetParent(app.Scene.Root);
        app.Input.BeginScene();
    }
}
