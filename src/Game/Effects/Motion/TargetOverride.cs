using System.Numerics;
using Engine;

/// <summary>Pins its object to another one.</summary>
public sealed class TargetOverride : Component
{
    public SceneObject? target;

    /// <summary>Is not rotated with the target. Without a target it is the local position.</summary>
    public Vector3 localOffset;

    protected override void OnLateFrame()
    {
        if (target.Live()?.Transform is { } followed)
            (Transform.WorldPosition, Transform.WorldRotation) = (followed.WorldPosition + localOffset, followed.WorldRotation);
        else
            Transform.LocalPosition = localOffset;
    }
}
