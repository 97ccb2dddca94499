using Brask.Client.Model;
using Brask.Events;

namespace Brask.Sarvik.UI;

/// <summary>The player's stamp events, earliest first.</summary>
public sealed class StampEventsManager
{
    public List<UserStampEvent> Events { get; private set; } = [];

    public void UpdateEvents(List<UserStampEvent>? events)
    {
        Events = events ?? Events;
        Events.Sort((a, b) => Nullable.Compare(a.StampEvent?.StartsAt, b.StampEvent?.StartsAt));
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_STAMP_EVENTS_UPDATED);
    }
}
