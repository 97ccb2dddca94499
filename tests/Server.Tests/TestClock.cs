/*
 * Stands in for the system's time in tests. CreateTimer registers a timer with its due time, and
 * Advance moves the time and fires on the calling thread whatever is due, earliest first.
 */
namespace Brask.Server.Tests;

/// <summary>A clock that moves only when told to, and then fires the timers that are due. Timers fire once.</summary>
public sealed class TestClock : TimeProvider
{
    private readonly List<Timer> timers = [];
    private DateTimeOffset now = new(2030, 3, 10, 12, 0, 0, TimeSpan.Zero);

    public override DateTimeOffset GetUtcNow() => now;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        lock (timers)
            timers.Add(timer);
        return timer;
    }

    public void Advance(TimeSpan time)
    {
        // Moved before anything fires, so callbacks already see the new time. They run outside the
        // lock, and a timer they set waits for the next Advance.
        now += time;
        List<Timer> due;
        lock (timers)
            due = [.. timers.Where(timer => timer.Due <= now).OrderBy(timer => timer.Due)];
        due.ForEach(timer => timer.Fire());
    }

    private sealed class Timer(TestClock clock, Action callback) : ITimer
    {
        public DateTimeOffset? Due { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // Null means not set, and a comparison with null is false, so such a timer is not
            // picked as due. The period is ignored.
            Due = dueTime == Timeout.InfiniteTimeSpan ? null : clock.now + dueTime;
            return true;
        }

        public void Fire()
        {
            // Cleared before the callback, which may set the timer again.
            Due = null;
            callback();
        }

        public void Dispose() => Due = null;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
