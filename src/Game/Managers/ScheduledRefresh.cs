using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>A manager's one pending refresh, for state that expires at a server time. Dispose it with the manager.</summary>
public sealed class ScheduledRefresh : IDisposable
{
    private readonly EventListeners listeners = new();
    private readonly string eventId;
    private ScheduledTask? task;
    private bool disposed;

    /// <param name="eventId">Broadcast when the time has come. Others may broadcast it too, to ask for the refresh.</param>
    public ScheduledRefresh(string eventId, Action refresh)
    {
        this.eventId = eventId;
        listeners.Listen(eventId, refresh);
    }

    /// <summary>Replaces the pending refresh. An answer that reaches a replaced manager schedules nothing.</summary>
    public void ScheduleAt(double utcSeconds)
    {
        Cancel();
        if (!disposed)
            Scheduler.Register(task = new ScheduledTask { AtUTCSeconds = utcSeconds, BroadcastGameEvent = eventId });
    }

    public void Cancel()
    {
        if (task != null && !App.Quitting && Scheduler.HasTask(task))
            Scheduler.Unregister(task);
        task = null;
    }

    public void Dispose()
    {
        disposed = true;
        Cancel();
        listeners.Dispose();
    }
}
