using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Shanmen.Engine;

/// <summary>The machine's sound output. It asks the mixer for more whenever it runs short, whatever the game is busy with.</summary>
sealed unsafe class Speaker : IDisposable
{
    readonly Mixer mixer;
    readonly GCHandle self;
    readonly SDL_AudioStream* stream;
    float[] buffer = [];

    public Speaker(Mixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
        stream = Open(WithoutCard ? "pipewire,pulseaudio,dummy" : null);
        // A card that can't be opened is as good as none.
        if (stream is null) stream = Open("dummy");
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>There the usual search ends with the system's complaints in the player's terminal.</summary>
    static bool WithoutCard =>
        OperatingSystem.IsLinux() && !(Directory.Exists("/dev/snd") && Directory.EnumerateFiles("/dev/snd", "pcm*p").Any());

    SDL_AudioStream* Open(string? drivers)
    {
        if (drivers is not null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, drivers);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundClip.Rate };
        var opened = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (opened is null) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return opened;
    }

    public bool Paused
    {
        set
        {
            if (value) SDL_PauseAudioStreamDevice(stream); else SDL_ResumeAudioStreamDevice(stream);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint speaker, SDL_AudioStream* stream, int more, int total)
    {
        if (more <= 0) return;
        var self = (Speaker)GCHandle.FromIntPtr(speaker).Target!;
        var samples = (more / sizeof(float) + 1) & ~1;
        if (self.buffer.Length < samples) self.buffer = new float[samples];
        var part = self.buffer.AsSpan(0, samples);
        self.mixer.Mix(part);
        fixed (float* from = part) SDL_PutAudioStreamData(stream, (nint)from, samples * sizeof(float));
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
