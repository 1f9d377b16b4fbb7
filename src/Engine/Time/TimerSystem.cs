namespace Shanmen.Engine;

/// <summary>Unit of a delay.</summary>
public enum PETimeUnity { Millisecond, Second, Minute, Hour, Day }

/// <summary>
/// Runs delayed and repeating work on the game's thread, once a frame at most for each task. A task that fell
/// behind catches up by one run a frame. Ids are never given twice while the app lives.
/// </summary>
public sealed class TimerSystem
{
    sealed class Work
    {
        public int Id, Count;
        public bool Real, Frames;
        public double Due, Interval;
        public Action? Callback;
        public Component? Owner;
        public bool Ended;
    }

    readonly App app;
    readonly List<Work> tasks = [], added = [];
    readonly Dictionary<int, Work> byId = [];
    int lastId;

    internal TimerSystem(App app) => this.app = app;

    public static TimerSystem Instance => App.Current.Timers;

    /// <summary>Tasks that still have a run before them.</summary>
    public int Count => byId.Count;

    /// <summary>
    /// Runs the callback after the delay, <paramref name="count"/> times in all; 0 or less repeats without end.
    /// With an owner the task also ends when the owner is destroyed or returned to its pool.
    /// </summary>
    public int AddTimeTask(Action? callback, float delay, int count = 1, bool isRealtime = false,
        PETimeUnity timeUnit = PETimeUnity.Second, Component? owner = null)
    {
        var interval = TimeUnitConvert(delay, timeUnit);
        return Add(new Work { Real = isRealtime, Interval = interval, Due = Now(isRealtime) + interval }, callback, count, owner);
    }

    /// <summary>The same, counted in frames.</summary>
    public int AddFrameTask(Action? callback, int delay, int count = 1, Component? owner = null) =>
        Add(new Work { Frames = true, Interval = delay, Due = app.Clock.Frame + delay }, callback, count, owner);

    /// <summary>False where no such task is left, which is ordinary: a task that has run for the last time is gone.</summary>
    public bool DeleteTimeTask(int id) => Delete(id, frames: false);

    public static double TimeUnitConvert(float delay, PETimeUnity timeUnit) => delay * timeUnit switch
    {
        PETimeUnity.Millisecond => 1.0,
        PETimeUnity.Second => 1000.0,
        PETimeUnity.Minute => 60_000.0,
        PETimeUnity.Hour => 3_600_000.0,
        _ => 86_400_000.0,
    };

    /// <summary>Drops every task; none of them runs again.</summary>
    public void CleanAllTimeTask()
    {
        foreach (var work in byId.Values) work.Ended = true;
        byId.Clear();
    }

    internal void DeleteOf(Node node)
    {
        foreach (var work in tasks)
            if (work.Owner?.Node == node) End(work);
        foreach (var work in added)
            if (work.Owner?.Node == node) End(work);
    }

    internal void Run()
    {
        tasks.AddRange(added);
        added.Clear();
        var ended = false;
        foreach (var work in tasks)
        {
            if (!work.Ended && (work.Frames ? app.Clock.Frame : Now(work.Real)) >= work.Due) RunOnce(work);
            ended |= work.Ended;
        }
        if (ended) tasks.RemoveAll(static work => work.Ended);
    }

    void RunOnce(Work work)
    {
        if (work.Callback is null)
        {
            app.Log.Error("定时任务的回调为空");
            End(work);
            return;
        }
        // The last run frees the id afterwards, so that a callback may still delete its own task.
        var last = work.Count == 1;
        if (work.Count > 1) work.Count--;
        work.Due += work.Interval;
        try { work.Callback(); }
        catch (Exception failure) { app.Log.Error("调用定时任务回调出错...:" + failure); }
        if (last) End(work);
    }

    int Add(Work work, Action? callback, int count, Component? owner)
    {
        work.Id = ++lastId;
        work.Callback = callback;
        work.Count = count;
        work.Owner = owner;
        byId.Add(work.Id, work);
        added.Add(work);
        return work.Id;
    }

    bool Delete(int id, bool frames)
    {
        if (!byId.TryGetValue(id, out var work) || work.Frames != frames) return false;
        End(work);
        return true;
    }

    void End(Work work)
    {
        work.Ended = true;
        byId.Remove(work.Id);
    }

    double Now(bool real) => (real ? app.Clock.RealTime : app.Clock.Time) * 1000;

    // ---- Nothing in the game calls these.

    public bool DeleteFrameTask(int id)
    {
        if (Delete(id, frames: true)) return true;
        app.Log.Error("删除计帧任务" + id + "失败，找不到这个ID的计帧任务");
        return false;
    }

    public bool ReplaceTimeTask(int id, Action? callback, float delay, int count = 1, bool isRealtime = false,
        PETimeUnity timeUnit = PETimeUnity.Second)
    {
        if (!byId.TryGetValue(id, out var work) || work.Frames)
        {
            app.Log.Error("替换计时任务" + id + "失败，找不到这个ID的计时任务");
            return false;
        }
        work.Interval = TimeUnitConvert(delay, timeUnit);
        work.Real = isRealtime;
        work.Due = Now(isRealtime) + work.Interval;
        work.Callback = callback;
        work.Count = count;
        return true;
    }

    public bool ReplaceFrameTask(int id, Action? callback, int delay, int count = 1)
    {
        if (!byId.TryGetValue(id, out var work) || !work.Frames)
        {
            app.Log.Error("替换计帧任务" + id + "失败，找不到这个ID的计帧任务");
            return false;
        }
        work.Interval = delay;
        work.Due = app.Clock.Frame + delay;
        work.Callback = callback;
        work.Count = count;
        return true;
    }

    public void ClearAllTask() => CleanAllTimeTask();
}
