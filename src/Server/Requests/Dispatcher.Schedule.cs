/*
 * Delays work with one-shot timers, then runs it under the dispatcher's lock in a transaction of
 * its own. The timer's dictionary entry is its permission to run, and RunScheduled and
 * CancelScheduled both take it away.
 */
namespace Brask.Server;

// Work that handlers put off until later.
internal sealed partial class Dispatcher
{
    private readonly Dictionary<object, ITimer> timers = [];

    /// <remarks>Called with the lock held.</remarks>
    public void Schedule(TimeSpan delay, Action<ServerCall> work)
    {
        object key = new();
        // Starts stopped: a callback that came before the Add would find no entry and drop the
        // work.
        var timer = Options.Clock.CreateTimer(_ => RunScheduled(key, work), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        timers.Add(key, timer);
        timer.Change(delay, Timeout.InfiniteTimeSpan);
    }

    private void RunScheduled(object key, Action<ServerCall> work)
    {
        lock (gate)
        {
            // A callback may already wait for the lock while Dispose cancels. It then finds no
            // entry and leaves the closed database alone.
            if (!timers.Remove(key, out var timer))
                return;
            timer.Dispose();
            try
            {
                Run(call =>
                {
                    work(call);
                    return true;
                });
            }
            catch (Refusal)
            {
                // The work no longer applies, and nobody waits for an answer.
            }
            catch (Exception failure)
            {
                Options.OnError($"The server failed at scheduled work: {failure}");
            }
        }
    }

    private void CancelScheduled()
    {
        foreach (var timer in timers.Values)
            timer.Dispose();
        timers.Clear();
    }
}
