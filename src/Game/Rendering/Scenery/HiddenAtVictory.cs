using Brask.Events;
using Engine;

namespace Brask;

/// <summary>Scenery that would stand between the camera and the victors goes while the picture is dark.</summary>
public sealed class HiddenAtVictory : Component
{
    protected override void OnCreate() => this.Listen(GameEventsConstants.ON_COMBAT_DUNGEON_COMPLETE, () => Object.Active = false);
}
