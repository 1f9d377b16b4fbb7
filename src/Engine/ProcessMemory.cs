using System.Runtime.InteropServices;

namespace Shanmen.Engine;

/// <summary>
/// Gives the system back the memory that the game has freed. Left alone, the collector and the C library keep it for next
/// time: loading a scene once would cost a few hundred megabytes for as long as the game runs.
/// </summary>
sealed unsafe class ProcessMemory
{
    const double SecondsBetweenLooks = 2;

    /// <summary>A thorough collection costs two frames, so it waits until the collector's part has grown by this much.</summary>
    const long WorthCollecting = 10 << 20;

    /// <summary>More than this allocated between two looks: something is being loaded, and most of it isn't garbage yet.</summary>
    const long Busy = 8 << 20;

    /// <summary>Blocks from this size on come straight from the system and go straight back: most poses, for instance.</summary>
    const int LargeBlock = 32 << 10;

    // Options of mallopt.
    const int MapThreshold = -3, MostArenas = -8;

    // Only the GNU C library needs to be told, and only it has these functions.
    readonly delegate* unmanaged<nuint, int> trim = (delegate* unmanaged<nuint, int>)Export("malloc_trim");
    double nextLook = SecondsBetweenLooks;
    long settled, allocated;

    public ProcessMemory()
    {
        var set = (delegate* unmanaged<int, int, int>)Export("mallopt");
        if (set is null) return;
        set(MapThreshold, LargeBlock);
        // Else each thread that draws keeps a heap of its own, as large as it ever was.
        set(MostArenas, 1);
    }

    static nint Export(string name) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, name, out var function) ? function : 0;

    /// <summary>Called in every frame, with the seconds since the start.</summary>
    public void Tidy(double now)
    {
        if (now < nextLook) return;
        nextLook = now + SecondsBetweenLooks;
        var before = allocated;
        allocated = GC.GetTotalAllocatedBytes();
        if (allocated - before < Busy && Committed > settled + WorthCollecting)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            settled = Committed;
        }
        if (trim is not null) Task.Run(() => trim(0));
    }

    static long Committed => GC.GetGCMemoryInfo().TotalCommittedBytes;
}
