using System.Text.Json;

namespace Shanmen.Game;

/// <summary>A plainer store for a record: one file, one version. The game saves through <see cref="GameData"/> instead.</summary>
public static class SaveData
{
    /// <summary>Not just the record's name in other letters: some file systems would take the two for one.</summary>
    const string File = "persistentInfo-plain";

    /// <summary>A record of another version gives way to a new one.</summary>
    public static PlayerInfo Load()
    {
        var fresh = new PlayerInfo(TimeUtil.GetTimeStamp());
        var saved = SaveFiles.Instance.Read(File, GameData.ReadRecord, out var recovery);
        if (recovery == Recovery.Lost) App.Current.Log.Error("读档错误");
        if (saved is null || saved.FileVersion == fresh.FileVersion) return saved ?? fresh;
        App.Current.Log.Info("存档版本不一样，重新存档");
        Save(fresh);
        return fresh;
    }

    public static void Save(PlayerInfo player) =>
        SaveFiles.Instance.Write(File, JsonSerializer.SerializeToUtf8Bytes(player, RecordJson.Options), wait: true, static failure =>
        {
            if (failure is not null) App.Current.Log.Error("存档失败" + failure.Message);
        });
}

/// <summary>A much smaller record than <see cref="PlayerInfo"/>.</summary>
public sealed class GameInfo
{
    public float Coin { get; set; } = 100;
    public int Level { get; set; } = 1;
    public bool Music { get; set; } = true;
    public bool Audio { get; set; }
}
