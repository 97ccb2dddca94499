/*
 * Keeps a static cooldown switch and one shared instance, whose getter goes through `Live()`.
 */
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Switches for developer tools.</summary>
public sealed class CombatActorManagerDebug : Component
{
    public static bool NoCooldowns { get; set; }
    public static CombatActorManagerDebug? Instance { get => field.Live(); set; }
}
