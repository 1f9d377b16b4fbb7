namespace Shanmen.Game;

/// <summary>One sound or piece of music, by the name that the game asks for.</summary>
public sealed class MusicInfo : Row
{
    public string ID { get; init; }
    public string Name { get; init; } // unread
    public string Filename { get; init; }
    public int Type { get; init; } // unread
    public float Volume { get; init; }
    /// <summary>1: heard only while the battle is shown.</summary>
    public int PlayScene { get; init; }
    public float Rate { get; init; } // unread
    public int Time { get; init; } // unread
}
