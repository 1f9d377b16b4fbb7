namespace Shanmen.Engine;

/// <summary>Adds up what sounds at the moment: one piece of music that goes round, and short sounds over it.</summary>
sealed class Mixer
{
    /// <summary>More at once would only be mud.</summary>
    const int MostVoices = 24;
    const float FadeSeconds = 0.5f;

    /// <summary>The volumes that sounds are given leave room for a crowd; most of the time there is none.</summary>
    const float Gain = 1.6f;

    sealed class Voice(SoundClip clip, float volume, float speed)
    {
        public SoundClip Clip => clip;
        public float Volume => volume;
        public float Speed => speed;
        public double At;
    }

    sealed class Track(SoundClip clip, float volume)
    {
        public SoundClip Clip => clip;
        public float Volume = volume;
        public int At;
    }

    /// <summary>A volume that reaches its new value within one buffer, so that nothing cracks.</summary>
    struct Volume
    {
        public float Wanted;
        float now, step;

        public void Begin(int frames) => step = (Wanted - now) / frames;

        public readonly float At(int frame) => now + step * frame;

        public void End() => now = Wanted;
    }

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    Track? music, leaving;
    Volume musicVolume, effectVolume;

    /// <summary>0 to 1 each.</summary>
    public void SetVolumes(float ofMusic, float ofEffects)
    {
        lock (gate)
        {
            musicVolume.Wanted = ofMusic;
            effectVolume.Wanted = ofEffects;
        }
    }

    public void Play(SoundClip clip, float volume, float speed)
    {
        lock (gate)
        {
            if (voices.Count == MostVoices) voices.RemoveAt(0);
            voices.Add(new(clip, volume, speed));
        }
    }

    /// <summary>Begins from the start; what played before fades away.</summary>
    public void PlayMusic(SoundClip clip, float volume)
    {
        lock (gate) (music, leaving) = (new(clip, volume), music);
    }

    /// <summary>Fills the buffer, left and right in turn.</summary>
    public void Mix(Span<float> buffer)
    {
        buffer.Clear();
        var frames = buffer.Length / 2;
        lock (gate)
        {
            musicVolume.Begin(frames);
            effectVolume.Begin(frames);
            if (music is not null) Add(buffer, music, fade: 0);
            if (leaving is not null)
            {
                Add(buffer, leaving, fade: 1 / (FadeSeconds * SoundClip.Rate));
                if (leaving.Volume <= 0) leaving = null;
            }
            for (var v = voices.Count - 1; v >= 0; v--)
                if (!Add(buffer, voices[v])) voices.RemoveAt(v);
            musicVolume.End();
            effectVolume.End();
        }
        foreach (ref var sample in buffer) sample = Levels.Press(sample * Gain);
    }

    void Add(Span<float> buffer, Track track, float fade)
    {
        var samples = track.Clip.Samples;
        for (var i = 0; i < buffer.Length / 2 && track.Volume > 0; i++)
        {
            var gain = musicVolume.At(i) * track.Volume / short.MaxValue;
            buffer[2 * i] += samples[2 * track.At] * gain;
            buffer[2 * i + 1] += samples[2 * track.At + 1] * gain;
            if (++track.At == track.Clip.Frames) track.At = track.Clip.LoopFrom;
            track.Volume -= fade;
        }
    }

    /// <summary>False when the sound is over.</summary>
    bool Add(Span<float> buffer, Voice voice)
    {
        var samples = voice.Clip.Samples;
        for (var i = 0; i < buffer.Length / 2; i++)
        {
            var at = (int)voice.At;
            if (at + 1 >= samples.Length) return false;
            var sample = float.Lerp(samples[at], samples[at + 1], (float)(voice.At - at));
            sample *= effectVolume.At(i) * voice.Volume / short.MaxValue;
            buffer[2 * i] += sample;
            buffer[2 * i + 1] += sample;
            voice.At += voice.Speed;
        }
        return true;
    }
}
