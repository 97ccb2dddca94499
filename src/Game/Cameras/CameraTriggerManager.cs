using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Starts the ambient sounds near the camera and fades the scenery between it and what it looks at.</summary>
public sealed class CameraTriggerManager : Component
{
    public float sphereRadius = 10;
    public Vector3 offset;
    public float foregroundSphereRadius = 1.5f;

    /// <summary>Along the camera's direction, to the first sphere and from each to the next.</summary>
    public float foregroundOffset = 1.5f;

    private readonly List<Collider> hits = [];

    protected override void OnFrame()
    {
        Physics.Sphere(Transform.WorldPosition + offset, sphereRadius, hits, 1 << GameLayers.Audio);
        foreach (var hit in hits)
            hit.Get<AudioTrigger>()?.TriggerStart();

        // The camera stands high above the ground: what hides a character stands near him.
        float reach = Vector3.Distance(Transform.WorldPosition, CameraFocus.FindPoint(Transform)) - foregroundSphereRadius;
        for (float ahead = foregroundOffset; ahead > 0 && ahead <= reach; ahead += foregroundOffset)
            HideScenery(Transform.WorldPosition + Transform.Forward * ahead);
    }

    private void HideScenery(Vector3 center)
    {
        Physics.Sphere(center, foregroundSphereRadius, hits, 1 << GameLayers.Foreground);
        foreach (var hit in hits)
            (hit.Get<EnvironmentAlphaController>() ?? hit.Object.Parent?.Get<EnvironmentAlphaController>())?.Hide();
    }
}
