using Engine;

namespace Brask.Client;

/// <summary>The connection's timers. Their actions run on a timer thread; disposing the handle stops a timer.</summary>
public static class EasyTimer
{
    /// <summary>The wall clock of time-outs, retries and caches. Tests replace it.</summary>
    public static TimeProvider Time
    {
        get;
        set
        {
            field = value;
            EngineHost.OnReset(static () => field = TimeProvider.System);
        }
    } = TimeProvider.System;

    public static IDisposable SetTimeout(Action action, double delayMs) => Start(action, delayMs, Timeout.InfiniteTimeSpan);

    public static IDisposable SetInterval(Action action, double delayMs) => Start(action, delayMs, TimeSpan.FromMilliseconds(delayMs));

    // Delays can come from the server, and a timer throws on one that is out of range.
    private static ITimer Start(Action action, double delayMs, TimeSpan period) =>
        Time.CreateTimer(_ => action(), null, TimeSpan.FromMilliseconds(Math.Clamp(delayMs, 0, int.MaxValue)), period);
}
