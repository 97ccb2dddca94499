using System.Numerics;
using Engine;

/// <summary>Keeps the child named "target" at a fixed local position, whatever the animation does.</summary>
public sealed class TargetPlacement : Component
{
    public Vector3 storedPosition;

    private SceneObject? target;

    protected override void OnCreate() => target = Object.FindDescendant("target");

    protected override void OnLateFrame() => target?.Transform.LocalPosition = storedPosition;
}
