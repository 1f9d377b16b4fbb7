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

    /// <summary>Seconds between two writes: while a button is held there is something new several times a second.</summary>
    const double SaveInterval = 5;

    UmengSave save = new();
    bool isWriting, isChanged;
    double saveTime = double.NegativeInfinity;

    /// <summary>Loads what earlier runs have kept.</summary>
    public void ForChu()
    {
        if (!isChanged) save = SaveFiles.Instance.Read(File, static text => RecordReader.Read<UmengSave>(text), out _) ?? new();
    }

    protected override void Init()
    {
        ForChu();
        App.Current.Scene.Root.Add("Statistics").Add<StatisticsSaver>();
        App.Current.FocusLost += () => Write(wait: true);
    }

    /// <summary>Lets them be written in every scene.</summary>
    sealed class StatisticsSaver : Component
    {
        protected override void Step()
        {
            if (App.Clock.RealTime - Instance.saveTime >= SaveInterval) Instance.Write(wait: false);
        }
    }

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

    /// <summary>Shows the counts to whoever reads the platform's log.</summary>
    public static void printJson()
    {
        ADManager.UMLod("Shanmen: key", JsonSerializer.Serialize(Instance.save.umengKey));
        ADManager.UMLod("Shanmen: keylabe", JsonSerializer.Serialize(Instance.save.umengKeyLabel));
    }

    /// <summary>Marks them for writing, which follows within seconds.</summary>
    public static void SaveUmengLocalData() => Instance.isChanged = true;

    void Write(bool wait)
    {
        if (!isChanged || (isWriting && !wait)) return;
        isWriting = true;
        isChanged = false;
        saveTime = App.Current.Clock.RealTime;
        SaveFiles.Instance.Write(File, JsonSerializer.SerializeToUtf8Bytes(save, RecordJson.Options), wait, failure =>
        {
            isWriting = false;
            if (failure is not null) App.Current.Log.Error($"{File}: {failure.Message}");
        });
    }

    // ---- Nothing in the game calls these.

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

    /// <summary>Logs a long text in pieces.</summary>
    public static void AutoFitLog(string? tag, string? msg)
    {
        if (string.IsNullOrEmpty(tag) || string.IsNullOrEmpty(msg)) return;
        for (; msg.Length > LongestLine; msg = msg[LongestLine..]) App.Current.Log.Info($"{tag}:{msg[..LongestLine]}");
        App.Current.Log.Info($"{tag}:{msg}");
    }

    static void Count(Dictionary<string, int> counts, string key) => counts[key] = counts.GetValueOrDefault(key) + 1;
}
