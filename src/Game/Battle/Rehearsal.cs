namespace Shanmen.Game;

/// <summary>Draws in the background what will soon stand on the field, so that no frame has to wait for it.</summary>
public sealed class Rehearsal : CSingleton<Rehearsal>
{
    readonly Content content = App.Current.Content;
    System.Threading.Tasks.Task last = System.Threading.Tasks.Task.CompletedTask;

    /// <summary>All poses of a figure, and the white ones of a hit.</summary>
    /// <param name="scale">Device pixels a page pixel; 0 when nobody looks.</param>
    /// <param name="parts">What it wears.</param>
    /// <param name="clips">The clips that it will play; without a word on that all of them.</param>
    public void Figure(string drawing, float scale, string[]? parts = null, string[]? clips = null) => Then(scale, () =>
    {
        var figures = Figures.Of(content);
        if (figures.Find(drawing, parts ?? []) is not { } figure) return;
        scale *= figure.Scale;
        foreach (var clip in figures.ClipsOf(figure).All.Where(clip => clips is null || clips.Contains(clip.Name)))
            for (var frame = 0; frame <= (int)(clip.Length * Figures.PosesPerSecond); frame++)
            {
                Draw(PoseLook.Plain);
                if (clip.Name == "Hurt") Draw(PoseLook.Flash);

                void Draw(PoseLook look)
                {
                    if (figures.Kept(figure, clip, frame, scale, look) is null) figures.Make(figure, clip, frame, scale, look);
                }
            }
    });

    /// <summary>The large pieces of effects.</summary>
    public void Effects(float scale, params string[] names) => Then(scale, () =>
    {
        var store = EffectStore.Of(content);
        foreach (var name in names) store.Prepare(name, scale);
    });

    // One after the other: the game itself needs the other cores.
    void Then(float scale, Action draw)
    {
        if (scale > 0) last = last.ContinueWith(_ => draw(), TaskScheduler.Default);
    }
}
