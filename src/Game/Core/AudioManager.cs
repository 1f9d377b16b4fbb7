namespace Shanmen.Game;

/// <summary>Sounds and music by their names in the table of sounds, as loud as the player's switches allow.</summary>
public sealed class AudioManager : CSingleton<AudioManager>
{
    const float FullVolume = 100;

    /// <summary>The <see cref="MusicInfo.PlayScene"/> of sounds that belong to the battle.</summary>
    const int BattleOnly = 1;

    /// <summary>The background music last asked for.</summary>
    public string nowBGM = "";

    static SoundPlayer Player => App.Current.Service<SoundPlayer>();

    /// <inheritdoc cref="Update"/>
    public static void Init() => Update();

    /// <summary>Takes over the player's switches for music and sounds.</summary>
    public static void Update()
    {
        SetBGMusic(true);
        // Forget the piece, so that it starts anew when music is switched on again.
        if (GameData.PlayerInfo.IsHaveMusic) Instance.nowBGM = "";
        Player.EffectVolume = GameData.PlayerInfo.IsHaveVoice ? FullVolume : 0;
    }

    /// <summary>Silences the music for a while, or gives it back to a player who has it switched on.</summary>
    public static void SetBGMusic(bool flag) => Player.MusicVolume = flag && GameData.PlayerInfo.IsHaveMusic ? FullVolume : 0;

    /// <summary>Sounds of the battle are heard only while it is in front, those of an arena fight always.</summary>
    public static void Play(string name, bool isArenaMusic = false)
    {
        if (Find(name) is { } sound && (isArenaMusic || IsHeardHere(sound))) Player.Play(sound.Filename, sound.Volume);
    }

    public static void PlayMusic(string name)
    {
        if (Find(name) is { } music && IsHeardHere(music)) Player.PlayMusic(music.Filename, music.Volume);
    }

    /// <summary>Changes the background music; one that plays already goes on.</summary>
    public static void ChangeBGM(string name)
    {
        if (name == Instance.nowBGM) return;
        PlayMusic(name);
        Instance.nowBGM = name;
    }

    static bool IsHeardHere(MusicInfo sound) => sound.PlayScene != BattleOnly || UIManager.Instance.Module == ModuleType.Battle;

    static MusicInfo? Find(string name)
    {
        var sound = StaticData.GetInfo<MusicInfo>(name);
        if (sound is null) App.Current.Log.Error("没有找到这个声音:" + name);
        return sound;
    }

    // ---- Nothing in the game calls this.

    public static void StopAllMusic() => Player.MusicVolume = Player.EffectVolume = 0;
}
