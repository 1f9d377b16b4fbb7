namespace Shanmen.Game;

/// <summary>What the operations on the record have in common.</summary>
public sealed partial class GameData
{
    static long Now => TimeUtil.GetTimeStamp();

    /// <summary>Changes the record, marks it, and only then tells of it.</summary>
    static void Change(Action<PlayerInfo> change, params ReadOnlySpan<int> events)
    {
        change(PlayerInfo);
        Changed(events);
    }

    static void Changed(params ReadOnlySpan<int> events)
    {
        Save();
        foreach (var id in events) EventSystem.Broadcast(id);
    }

    /// <summary>Takes from an amount. Where it is short, nothing changes.</summary>
    static bool Spend(ref int held, int count, params ReadOnlySpan<int> events)
    {
        if (held < count) return false;
        held = Sum(held, -count);
        Changed(events);
        return true;
    }

    /// <summary>Adds to one entry of a list of amounts, which begins at 0.</summary>
    static void AddTo<T>(IDictionary<T, int> amounts, T key, int count) => amounts[key] = Sum(amounts.TryGet(key), count);

    /// <summary>Puts a hero or a technique into one of three places, out of the one where it stood. 0 empties the place.</summary>
    static void Place(List<int> places, int index, int id)
    {
        while (places.Count < HeroInfo.Places) places.Add(0);
        if (id != 0 && places.IndexOf(id) is >= 0 and var old) places[old] = 0;
        places[index] = id;
    }

    /// <summary>Reports that goods came or went, why, and how many are left.</summary>
    static void Report(string eventName, string item, string method, int count, int left, string itemField = "item_name") =>
        ADManager.SendEvent(eventName, new() { [itemField] = item, ["method"] = method, ["item_num"] = count, ["item_left"] = left });
}
