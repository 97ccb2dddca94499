using Brask.Events;
using Engine;

namespace Brask.Pellam;

/// <summary>Lets a button or an animation announce a game event.</summary>
public sealed class GameEventsBroadcaster : Component
{
    [Stored, GameEventsConstantsDropdown]
    private string _EventId = "";

    [Handler]
    public void Broadcast() => GameEventsManager.Instance.BroadcastMessage(_EventId);
}
