using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Tags an object as a waypoint marker.</summary>
public sealed class CombatWaypointController : Component;
