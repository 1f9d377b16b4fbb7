namespace Shanmen.Game;

public sealed partial class GameData
{
    /// <summary>Loads the record afresh. Nothing is saved yet, so a new player begins.</summary>
    public static void InitInfo() => PlayerInfo = new(TimeUtil.GetTimeStamp());
}
