using System.Text.Json;

namespace Shanmen.Game;

public sealed partial class GameData
{
    /// <summary>Seconds between two writes while the record keeps changing.</summary>
    const double SaveInterval = 5;

    /// <summary>Counts the changes, and up to which of them the save file is.</summary>
    long changes, saved;
    double saveTime = double.NegativeInfinity;
    bool isWriting, cannotSave;

    /// <summary>Marks the record for saving. Every operation that changes it calls this; the writing follows within seconds.</summary>
    public static void Save() => Instance.changes++;

    /// <summary>Writes a marked record when the last writing is long enough ago. Runs in every step.</summary>
    public static void SaveData()
    {
        var data = Instance;
        data.TellNotice();
        if (data.changes == data.saved || data.isWriting || App.Current.Clock.RealTime - data.saveTime <= SaveInterval) return;
        SaveDataImmediate();
    }

    /// <summary>Writes the record now, marked or not. The game waits for the file only when isAsync is false.</summary>
    public static void SaveDataImmediate(bool isAsync = true)
    {
        var data = Instance;
        data.saveTime = App.Current.Clock.RealTime;
        var text = Text(PlayerInfo);
        var version = data.changes;
        if (Loading.KeepsServerCopy) NetManager.Instance.SaveData();
        data.isWriting = true;
        SaveFiles.Instance.Write(data.identifier, text, wait: !isAsync, failure =>
        {
            data.isWriting = false;
            if (failure is null) data.saved = Math.Max(data.saved, version);
            data.TellOf(failure);
        });
    }

    /// <summary>Writes a record for an account that isn't playing.</summary>
    public static void Save(string name, PlayerInfo player)
    {
        App.Current.Log.Info("保存存档");
        SaveFiles.Instance.Write(Identifier(name), Text(player), wait: true, Instance.TellOf);
    }

    static byte[] Text<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, RecordJson.Options);

    /// <summary>Tells the player what happened to a file of his, as soon as there are screens.</summary>
    public static void TellOfFiles(string text) => Instance.notice = text;

    /// <summary>Shows what there is to say about the save, as soon as the scene has screens.</summary>
    void TellNotice()
    {
        if (notice is null || UIManager.Instance.Root is null) return;
        UIStoreTipsPop.Say(notice);
        notice = null;
    }

    /// <summary>A full disk or a locked folder is told once; the game plays on and tries again.</summary>
    void TellOf(Exception? failure)
    {
        if (failure is not null) App.Current.Log.Error("保存出错：" + failure.Message);
        if (failure is not null && !cannotSave) notice = "暂时无法保存进度\n请检查磁盘空间和存档目录";
        cannotSave = failure is not null;
    }
}
