using Brask.Client;
using Engine;

namespace Brask.Tests;

/// <summary>
/// The wall clock of a test, for the connection and the server alike. It moves with the engine's frames and fires its
/// timers at their start, so client and server agree on the time, and a long frame lets a day pass for both.
/// </summary>
public sealed class FrameClock : TimeProvider
{
    /// <summary>Noon on a Sunday, far from the turn of a day or month.</summary>
    public static readonly DateTimeOffset Start = new(2030, 3, 10, 12, 0, 0, TimeSpan.Zero);

    private readonly DateTimeOffset start;
    private readonly Dictionary<Timer, TimeSpan> dueTimes = [];
    private readonly Lock gate = new();
    private TimeSpan elapsed;

    private FrameClock(DateTimeOffset start) => this.start = start;

    /// <summary>Makes a new one the connection's clock, until the engine host ends.</summary>
    public static void Install(DateTimeOffset? start = null)
    {
        var clock = new FrameClock(start ?? Start);
        EasyTimer.Time = clock;
        App.Post(clock.Tick);
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => start + elapsed;

    public override long GetTimestamp() => elapsed.Ticks;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    private void Tick()
    {
        App.Post(Tick);
        elapsed = TimeSpan.FromSeconds(Clock.RealNow);
        Timer[] due;
        lock (gate)
            due = [.. dueTimes.Where(entry => entry.Value <= elapsed).OrderBy(entry => entry.Value).Select(entry => entry.Key)];
        foreach (var timer in due)
            timer.Fire();
    }

    /// <returns>Whether the timer was set before.</returns>
    private bool Set(Timer timer, TimeSpan delay)
    {
        lock (gate)
        {
            bool wasSet = dueTimes.Remove(timer);
            if (delay != Timeout.InfiniteTimeSpan)
                dueTimes[timer] = elapsed + delay;
            return wasSet;
        }
    }

    private sealed class Timer(FrameClock clock, Action callback) : ITimer
    {
        private TimeSpan interval;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            interval = period;
            clock.Set(this, dueTime);
            return true;
        }

        public void Fire()
        {
            if (clock.Set(this, interval))
                callback();
        }

        public void Dispose() => Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
