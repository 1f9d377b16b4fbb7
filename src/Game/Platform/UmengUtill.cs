using System.Text.Json;

namespace Shanmen.Game;

/// <summary>What statistics remember over all runs.</summary>
public sealed class UmengSave
{
    /// <summary>Counts by event and label, and by event.</summary>
    public Dictionary<string, Dictionary<string, int>> umengKeyLabel = [];
    public Dictionary<string, int> umengKey = [];

    /// <summary>Events that are sent only once and have been.</summary>
    public HashSet<string> dotList = [];
}

/// <summary>Keeps the <see cref="UmengSave"/>. Writing it never holds up the game.</summary>
public sealed class UmengUtill : Singleton<UmengUtill>
{
    const string File = "UmengSave.dat";
    const int LongestLine = 3072;

    UmengSave save = new();
    bool isWriting, isChanged;

    /// <summary>Loads what earlier runs have kept.</summary>
    public void ForChu() =>
        save = SaveFiles.Instance.Read(File, static text => RecordReader.Read<UmengSave>(text), out _) ?? new();

    protected override void Init() => ForChu();

    public static void SaveNewData()
    {
        Instance.save = new();
        SaveUmengLocalData();
    }

    public static bool IsDotList(string key) => Instance.save.dotList.Contains(key);

    public static void SaveDot(string key)
    {
        Instance.save.dotList.Add(key);
        SaveUmengLocalData();
    }

    /// <summary>Counts an event.</summary>
    public static void SaveUmeng(string key)
    {
        Count(Instance.save.umengKey, key);
        SaveUmengLocalData();
    }

    /// <summary>Counts a label of an event.</summary>
    public static void SaveUmeng(string key, string label)
    {
        var all = Instance.save.umengKeyLabel;
        if (!all.TryGetValue(key, out var labels)) all[key] = labels = [];
        Count(labels, label);
        SaveUmengLocalData();
    }

    /// <summary>Shows the counts to whoever reads the platform's log.</summary>
    public static void printJson()
    {
        ADManager.UMLod("Shanmen: key", JsonSerializer.Serialize(Instance.save.umengKey));
        ADManager.UMLod("Shanmen: keylabe", JsonSerializer.Serialize(Instance.save.umengKeyLabel));
    }

    /// <summary>Logs a long text in pieces.</summary>
    public static void AutoFitLog(string? tag, string? msg)
    {
        if (string.IsNullOrEmpty(tag) || string.IsNullOrEmpty(msg)) return;
        for (; msg.Length > LongestLine; msg = msg[LongestLine..]) App.Current.Log.Info($"{tag}:{msg[..LongestLine]}");
        App.Current.Log.Info($"{tag}:{msg}");
    }

    /// <summary>Changes made while a write is under way go into the next one together.</summary>
    public static void SaveUmengLocalData()
    {
        var self = Instance;
        self.isChanged = true;
        if (self.isWriting) return;
        self.isWriting = true;
        self.isChanged = false;
        SaveFiles.Instance.Write(File, JsonSerializer.SerializeToUtf8Bytes(self.save, RecordJson.Options), wait: false, failure =>
        {
            self.isWriting = false;
            if (failure is not null) App.Current.Log.Error($"{File}: {failure.Message}");
            else if (self.isChanged) SaveUmengLocalData();
        });
    }

    static void Count(Dictionary<string, int> counts, string key) => counts[key] = counts.GetValueOrDefault(key) + 1;
}
