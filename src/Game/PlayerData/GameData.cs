namespace Shanmen.Game;

/// <summary>The way to the player's record: features read it here and change it through the operations.</summary>
public sealed partial class GameData : CSingleton<GameData>
{
    public GameData()
    {
        var app = App.Current;
        app.Scene.Root.Add("Saving").Add<Saver>();
        app.Closing = MayLeave;
        app.FocusLost += () =>
        {
            if (record is null) return;
            // Note the moment of leaving before this write, which may be the last.
            RecordOffLineTime();
            SaveDataImmediate(isAsync: false);
        };
    }

    /// <summary>The running game's record.</summary>
    public static PlayerInfo PlayerInfo
    {
        get
        {
            if (Instance.record is null) InitPlayerInfo();
            return Instance.record!;
        }
    }

    /// <summary>Lets the record be saved in every scene.</summary>
    sealed class Saver : Component
    {
        protected override void Step()
        {
            SaveData();
            ShowNotice();
        }
    }
}
