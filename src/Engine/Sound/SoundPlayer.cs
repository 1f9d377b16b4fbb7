namespace Shanmen.Engine;

/// <summary>
/// Sounds and music of one app. Until it is opened nothing is rendered or played, as in tests; it then only remembers
/// what a player would have heard.
/// </summary>
public sealed class SoundPlayer : IDisposable
{
    readonly App app = App.Current;
    readonly SoundStore store;
    readonly Mixer mixer = new();
    // A random source of its own: sounds must not change a seeded game.
    readonly Random random = new(1);
    readonly Dictionary<string, int> heard = [];
    readonly Dictionary<string, double> lastStart = [];
    (string Name, float Volume)? music;
    float musicVolume, effectVolume;
    Speaker? speaker;
    bool paused;

    public SoundPlayer()
    {
        store = SoundStore.Of(app.Content);
        SetVolumes(100, 100);
    }

    /// <summary>0 to 100.</summary>
    public float MusicVolume { get => musicVolume; set => SetVolumes(value, effectVolume); }

    /// <summary>0 to 100.</summary>
    public float EffectVolume { get => effectVolume; set => SetVolumes(musicVolume, value); }

    void SetVolumes(float ofMusic, float ofEffects)
    {
        musicVolume = ofMusic;
        effectVolume = ofEffects;
        mixer.SetVolumes(ofMusic / 100, ofEffects / 100);
    }

    /// <summary>How often this sound or piece of music was begun while the player could hear it.</summary>
    public int Heard(string name) => heard.GetValueOrDefault(name);

    /// <summary>Opens the machine's sound output and renders all effects in the background.</summary>
    public void Open()
    {
        if (speaker is not null) return;
        speaker = new Speaker(mixer);
        app.FocusLost += () => Pause(true);
        app.FocusRegained += _ => Pause(false);
        store.Prepare(app.Log.Error);
        BeginMusic();
    }

    void Pause(bool pause)
    {
        if (paused != pause) speaker!.Paused = pause;
        paused = pause;
    }

    /// <summary>Plays a sound once; the same one again only after its own short pause, or many at once would add up to noise.</summary>
    /// <param name="volume">0 to 1, of this one alone.</param>
    public void Play(string name, float volume = 1)
    {
        if (effectVolume > 0) heard[name] = Heard(name) + 1;
        // Skip a sound that isn't rendered yet: it would come too late.
        if (speaker is null || store.Get(name) is not { IsCompletedSuccessfully: true, Result: var clip }) return;
        Pause(false);
        var now = app.Clock.RealTime;
        if (now - lastStart.GetValueOrDefault(name, -1) < clip.Apart) return;
        lastStart[name] = now;
        mixer.Play(clip, volume, 1 + clip.Vary * (2 * random.NextSingle() - 1));
    }

    /// <summary>Plays music from its start, round and round, in place of what played before.</summary>
    public void PlayMusic(string name, float volume = 1)
    {
        if (musicVolume > 0) heard[name] = Heard(name) + 1;
        music = (name, volume);
        BeginMusic();
    }

    void BeginMusic()
    {
        if (speaker is null || music is not { } wanted) return;
        store.Get(wanted.Name).ContinueWith(rendered =>
        {
            if (rendered.IsFaulted) app.Log.Error(rendered.Exception.InnerException!.Message);
            else if (!store.IsMusic(wanted.Name)) app.Log.Error($"{wanted.Name} is no music.");
            // Another piece may have been asked for meanwhile.
            else app.Post(() => { if (music == wanted) mixer.PlayMusic(rendered.Result, wanted.Volume); });
        });
    }

    public void Dispose() => speaker?.Dispose();
}
