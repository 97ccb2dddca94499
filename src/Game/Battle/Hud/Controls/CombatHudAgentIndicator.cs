using Brask.Pellam;
using Engine;

/// <summary>Keeps the number on an agent's marker upright and turned to the camera.</summary>
public sealed class CombatHudAgentIndicator : Component
{
    [Stored] private Transform? _NumberForward = null;
    private Transform? _camTransform;

    protected override void OnFrame()
    {
        _camTransform ??= Camera.Main?.Transform;
        if (_camTransform != null && Angles.LookAlong(_camTransform.Forward with { Y = 0 }) is { } rotation)
            _NumberForward?.WorldRotation = rotation;
    }
}
