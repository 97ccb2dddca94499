using Engine;

namespace Brask.Events;

/// <summary>Lets a button or an animation announce a game event.</summary>
public sealed class GameEventsBroadcaster : Component
{
    [Stored, GameEventsConstantsDropdown]
    private string _EventId = "";

    [Handler]
    public void Broadcast() => GameEventsManager.Instance.BroadcastMessage(_EventId);
}
