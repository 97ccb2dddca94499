using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Starts the ambient sounds near the camera and fades the scenery right in front of it.</summary>
public sealed class CameraTriggerManager : Component
{
    public float sphereRadius = 10;
    public Vector3 offset;
    public float foregroundSphereRadius = 1.5f;

    /// <summary>Along the camera's direction.</summary>
    public float foregroundOffset = 1.5f;

    private readonly List<Collider> hits = [];

    protected override void OnFrame()
    {
        Physics.Sphere(Transform.WorldPosition + offset, sphereRadius, hits, 1 << GameLayers.Audio);
        foreach (var hit in hits)
            hit.Get<AudioTrigger>()?.TriggerStart();

        Physics.Sphere(Transform.WorldPosition + Transform.Forward * foregroundOffset, foregroundSphereRadius, hits, 1 << GameLayers.Foreground);
        foreach (var hit in hits)
            (hit.Get<EnvironmentAlphaController>() ?? hit.Object.Parent?.Get<EnvironmentAlphaController>())?.Hide();
    }
}
