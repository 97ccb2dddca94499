using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Health bar offsets that a character template can carry.</summary>
public sealed class HealthBarOverridePosition : Component
{
    public float EnemyOffset;
    public float PlayerOffset;
}
