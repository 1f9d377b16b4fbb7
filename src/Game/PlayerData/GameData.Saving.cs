namespace Shanmen.Game;

public sealed partial class GameData
{
    long changes;

    /// <summary>Marks the record for saving. Every operation that changes it calls this; the writing follows within seconds.</summary>
    public static void Save() => Instance.changes++;
}
