namespace Shanmen.Game;

public sealed partial class GameData
{
    const string persistentInfo = "PersistentInfo";

    PlayerInfo? record;
    /// <summary>The name under which the record is saved, whoever logs in meanwhile.</summary>
    string identifier = persistentInfo;

    /// <summary>Loads the record at the start of the game, unless a login has already brought one.</summary>
    public static void InitInfo() => _ = PlayerInfo;

    /// <summary>Fails the app where loading would, without waiting for the tables as loading does.</summary>
    public static void TryToOpenSave() => SaveFiles.Instance.TryToOpen(Identifier(AccountInfo.LoggedIn));

    /// <summary>Loads the record of whoever is logged in; without a save a new player begins.</summary>
    public static void InitPlayerInfo()
    {
        var saved = SaveFiles.Instance.Read(Identifier(AccountInfo.LoggedIn), ReadRecord, out var recovery);
        SaveNewPlayerInfo(saved ?? new(Now));
        switch (recovery)
        {
            case Recovery.None: return;
            case Recovery.Mended: Tell("存档中有无法识别的内容，已修复。\n原来的文件仍保留在存档目录中。"); break;
            case Recovery.FromCopy: Tell("存档丢失或已损坏，\n已恢复上一份完好的存档。"); break;
            case Recovery.Lost: Tell("存档已损坏，只能重新开始。\n损坏的文件仍保留在存档目录中。"); break;
            case Recovery.FromLaterVersion: Tell("存档来自更新的版本，有些内容无法识别。\n原来的文件仍保留在存档目录中。"); break;
            case Recovery.Outdated: Tell("存档中有些内容不适用于当前版本，已调整。\n原来的文件仍保留在存档目录中。"); break;
        }
        Save();
    }

    /// <summary>Makes this the record of whoever is logged in.</summary>
    public static void SaveNewPlayerInfo(PlayerInfo info)
    {
        // It keeps values that were worked out from the old record.
        if (Instance.record is not null) App.Current.SetService<StaticData>(null);
        Instance.record = info;
        Instance.clockSeen = 0;
        Instance.identifier = Identifier(AccountInfo.LoggedIn);
    }

    /// <summary>Where a player's record is saved. Any name can be an account's, so it is not used as a file's name.</summary>
    static string Identifier(string? account) => account is null ? persistentInfo : $"{persistentInfo}-{FileName(account)}";

    /// <summary>Reads the text of a record, from a file or from the server.</summary>
    public static Reading<PlayerInfo> ReadRecord(byte[] text)
    {
        var reading = RecordReader.Read<PlayerInfo>(text, RecordRelations.Mend);
        if (reading.Value.FileVersion <= PlayerInfo.LatestVersion) return reading;
        reading.Value.FileVersion = PlayerInfo.LatestVersion;
        return reading with { Unknown = [.. reading.Unknown, "." + nameof(PlayerInfo.FileVersion)] };
    }
}
