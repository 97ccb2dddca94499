using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Keeps its object, a child of a camera, at the distance of the ground that the camera looks at.</summary>
public sealed class CameraFocus : Component
{
    /// <summary>For a camera that looks at the horizon or above it.</summary>
    private const float MaxDistance = 24;

    public static Vector3 FindPoint(Transform camera) => camera.WorldPosition + camera.Forward * FindDistance(camera);

    protected override void OnFrame() => Transform.LocalPosition = Vector3.UnitZ * FindDistance(Transform.Parent!);

    private static float FindDistance(Transform camera) => Math.Clamp(camera.WorldPosition.Y / Math.Max(0.01f, -camera.Forward.Y), 0, MaxDistance);
}
