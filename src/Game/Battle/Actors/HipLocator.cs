using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Marks the hip bone of a character. Templates attach it to that joint.</summary>
public sealed class HipLocator : Component
{
    public Transform Bone => Transform.Parent ?? Transform;
}
