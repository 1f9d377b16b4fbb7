using System.Runtime.ExceptionServices;

namespace Shanmen.Engine;

/// <summary>Shares work that one core would need several frames for.</summary>
static class AllCores
{
    /// <summary>
    /// Does each of several pieces of work once. The caller takes every piece that nobody else has begun. <see cref="Parallel"/> would wait
    /// until a thread of the pool comes free, and while music is being rendered that takes half a second.
    /// </summary>
    public static void Do(int count, Action<int> work)
    {
        var begun = 0;
        var left = new CountdownEvent(count);
        Exception? failure = null;
        for (var i = 1; i < count; i++) Task.Run(DoRest);
        DoRest();
        left.Wait();
        if (failure is not null) ExceptionDispatchInfo.Throw(failure);

        void DoRest()
        {
            for (int piece; (piece = Interlocked.Increment(ref begun) - 1) < count;)
            {
                try { work(piece); }
                catch (Exception fault) { failure = fault; }
                left.Signal();
            }
        }
    }
}
