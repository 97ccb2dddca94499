using Brask.Events;

namespace Brask.Pellam;

/// <summary>Announces an event at a moment of server time.</summary>
public class ScheduledTask
{
    /// <summary>Seconds since 1970-01-01 UTC.</summary>
    public double AtUTCSeconds { get; set; }

    public string BroadcastGameEvent { get; set; } = "";

    public virtual void RunTask() => Broadcast(null);

    protected void Broadcast(object? payload)
    {
        if (!string.IsNullOrEmpty(BroadcastGameEvent))
            GameEventsManager.Instance.BroadcastMessage(BroadcastGameEvent, payload);
    }
}
