using Engine;

namespace Brask.Events;

/// <summary>Broadcasts a game event from a button or an animation.</summary>
public sealed class GameEventsBroadcaster : Component
{
    [Stored, GameEventsConstantsDropdown]
    private string _EventId = "";

    [Handler]
    public void Broadcast() => GameEventsManager.Instance.BroadcastMessage(_EventId);
}
