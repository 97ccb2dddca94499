using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Hides its object for good when a game event comes, such as a hint that the player has already followed.</summary>
public sealed class HideOnGameEvent : Component
{
    public string EventId = "";

    protected override void OnStart() => this.Listen(EventId, () => Object.Active = false);
}
