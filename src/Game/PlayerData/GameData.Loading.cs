using System.Text.Json;

namespace Shanmen.Game;

public sealed partial class GameData
{
    const string persistentInfo = "PersistentInfo";

    PlayerInfo? record;
    /// <summary>The name under which the record is saved, whoever logs in meanwhile.</summary>
    string identifier = persistentInfo;
    /// <summary>What the player has yet to be told about the save; it waits for the main scene.</summary>
    string? notice;

    /// <summary>Loads the record at the start of the game, unless a login has already brought one.</summary>
    public static void InitInfo() => _ = PlayerInfo;

    /// <summary>Loads the record of whoever is logged in; without a save a new player begins.</summary>
    public static void InitPlayerInfo()
    {
        var saved = Read<PlayerInfo>(Identifier(AccountInfo.LoggedIn), out var wasDamaged);
        if (wasDamaged)
            Instance.notice = saved is null ? "存档已损坏，只能重新开始\n损坏的文件仍保留在存档目录中" : "存档已损坏\n已恢复上一份完好的存档";
        SaveNewPlayerInfo(saved ?? new(Now));
    }

    /// <summary>Makes this the record of whoever is logged in.</summary>
    public static void SaveNewPlayerInfo(PlayerInfo info)
    {
        // It keeps values that were worked out from the old record.
        if (Instance.record is not null) App.Current.SetService<StaticData>(null);
        (Instance.record, Instance.identifier) = (info, Identifier(AccountInfo.LoggedIn));
    }

    /// <summary>Where a player's record is saved. Any name can be an account's, so it is not used as a file's name.</summary>
    static string Identifier(string? account) => account is null ? persistentInfo : $"{persistentInfo}-{FileName(account)}";

    static T? Read<T>(string name, out bool wasDamaged) where T : class =>
        SaveFiles.Instance.Read(name, text => JsonSerializer.Deserialize<T>(text, RecordJson.Options) ?? throw new JsonException("It holds nothing."), out wasDamaged);
}
