namespace Shanmen.Game;

/// <summary>Sounds and music by their names in the table of sounds. Nothing is heard yet.</summary>
public sealed class AudioManager : CSingleton<AudioManager>
{
    public static void Play(string name, bool isArenaMusic = false) { }

    public static void ChangeBGM(string name) { }

    /// <summary>Takes over the player's switches for music and sounds.</summary>
    public static void Init() { }
}
