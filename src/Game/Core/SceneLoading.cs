using System.Diagnostics;
using System.Text.Json;

namespace Shanmen.Game;

/// <summary>
/// A scene on its way: tables, layouts, then its drawings, letters and poses are made ready in the background.
/// It begins when all is there and it may.
/// </summary>
public sealed class SceneLoading
{
    /// <summary>The progress at which only the permission to begin is missing.</summary>
    public const float Ready = 0.9f;

    /// <summary>The rehearsal ends after so many seconds, or so many frames on a fast machine.</summary>
    const double LongestRehearsal = 1.2;
    const int RehearsedFrames = 120;

    const double UsualSeconds = 1.6, MostExpected = 0.95;

    readonly App app = App.Current;
    readonly string scene;
    readonly double beganAt = App.Current.Clock.RealTime;
    int left, jobs;
    float rehearsed;
    bool ready, allowed, begun;

    internal SceneLoading(string scene)
    {
        this.scene = scene;
        var content = app.Content;
        Begin(() => Tables.Of(content));
        Begin(() => RecordReader.WarmUp(content));
        Begin(() =>
        {
            foreach (var name in Layouts.Of(content).Names) Layouts.Of(content).Get(name);
        });
    }

    /// <summary>0 to <see cref="Ready"/> while it loads, 1 once it has begun.</summary>
    public float Progress => begun ? 1 : Ready * ShareLoaded;

    float ShareLoaded => ready ? 1 : Math.Max(ShareDone, ShareExpected);

    float ShareDone => (jobs - left + Volatile.Read(ref rehearsed) * jobs) / (2 * jobs);

    /// <summary>The jobs report only their ends. A bar that stood still between them would have to catch up when all is there.</summary>
    float ShareExpected => (float)Math.Min((app.Clock.RealTime - beganAt) / UsualSeconds, MostExpected);

    /// <summary>False holds the scene back when it is ready.</summary>
    public bool AllowActivation
    {
        get => allowed;
        set
        {
            allowed = value;
            TryBegin();
        }
    }

    /// <summary>A job that fails holds nothing up: whoever needs its result meets the same fault.</summary>
    void Begin(Action job)
    {
        jobs++;
        left++;
        app.InBackground(job, () =>
        {
            if (--left == 0) Rehearse();
        });
    }

    /// <summary>
    /// Plays the first moments of the scene ahead, with a copy of the record. Without a window nothing is drawn.
    /// </summary>
    void Rehearse()
    {
        if (app.PictureScale == 0)
        {
            End();
            return;
        }
        var record = JsonSerializer.SerializeToUtf8Bytes(GameData.PlayerInfo, RecordJson.Options);
        var scale = app.PictureScale;
        var now = app.Clock.UtcNow;
        app.InBackground(() =>
        {
            var began = Stopwatch.GetTimestamp();
            var frames = 0;
            DrawnAhead.Draw(app.Content, scale, now, _ =>
            {
                GameData.SaveNewPlayerInfo(JsonSerializer.Deserialize<PlayerInfo>(record, RecordJson.Options)!);
                SceneManager.Instance.LoadScene(scene);
            }, () =>
            {
                var done = Math.Max(++frames / (double)RehearsedFrames, Stopwatch.GetElapsedTime(began).TotalSeconds / LongestRehearsal);
                Volatile.Write(ref rehearsed, (float)done);
                return done < 1;
            });
        }, End);
    }

    void End()
    {
        ready = true;
        TryBegin();
    }

    void TryBegin()
    {
        if (!ready || !allowed || begun) return;
        begun = true;
        SceneManager.Instance.LoadScene(scene);
    }
}
