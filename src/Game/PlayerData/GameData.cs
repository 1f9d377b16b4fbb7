namespace Shanmen.Game;

/// <summary>The way to the player's record: features read it here and change it through the operations.</summary>
public sealed partial class GameData : CSingleton<GameData>
{
    PlayerInfo? record;

    /// <summary>The running game's record.</summary>
    public static PlayerInfo PlayerInfo
    {
        get
        {
            if (Instance.record == null) InitInfo();
            return Instance.record!;
        }
        set => Instance.record = value;
    }
}
