using Brask.Events;

namespace Brask.Pellam;

/// <summary>Broadcasts an event at a given server time.</summary>
public class ScheduledTask
{
    /// <summary>A Unix timestamp in seconds.</summary>
    public double AtUTCSeconds { get; set; }

    public string BroadcastGameEvent { get; set; } = "";

    public virtual void RunTask() => Broadcast(null);

    protected void Broadcast(object? payload)
    {
        if (!string.IsNullOrEmpty(BroadcastGameEvent))
            GameEventsManager.Instance.BroadcastMessage(BroadcastGameEvent, payload);
    }
}
