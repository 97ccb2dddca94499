using System.Numerics;

namespace Engine;

/// <summary>Raycasts and overlap queries, which include triggers. Each takes a bit mask of layers.</summary>
public static class Physics
{
    private static readonly List<Collider> colliders = [];
    private static readonly List<Collider> moving = [];
    private static readonly List<Trigger> triggers = [];

    /// <summary>Finds the nearest hit. Colliders that contain the ray's origin are ignored.</summary>
    public static RayHit? Ray(Ray ray, float distance = float.PositiveInfinity, int layerMask = -1)
    {
        ray = ray with { Direction = Vector3.Normalize(ray.Direction) };
        RayHit? nearest = null;
        foreach (var collider in colliders)
            if (Hit(collider, ray, nearest?.Distance ?? distance, layerMask) is { } hit)
                nearest = hit;
        return nearest;
    }

    /// <summary>Refills the list with all colliders that overlap the sphere.</summary>
    public static void Sphere(Vector3 center, float radius, List<Collider> into, int layerMask = -1)
    {
        into.Clear();
        var sphere = WorldShape.Sphere(center, radius);
        foreach (var collider in colliders)
            if (IsIn(collider, layerMask) && WorldShape.Overlap(sphere, collider.WorldShape))
                into.Add(collider);
    }

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Input, UpdateTriggers);
        EngineHost.OnReset(Reset);
    }

    internal static void Add(Collider collider)
    {
        colliders.Add(collider);
        if (collider is Trigger trigger && !triggers.Contains(trigger))
            triggers.Add(trigger);
    }

    /// <summary>A trigger stays registered until it has sent its remaining exit events.</summary>
    internal static void Remove(Collider collider) => colliders.Remove(collider);

    private static RayHit? Hit(Collider collider, in Ray ray, float distance, int layerMask) =>
        IsIn(collider, layerMask) && collider.WorldShape.Hit(ray, distance) is var (at, normal)
            ? new(collider, ray.At(at), normal, at)
            : null;

    private static bool IsIn(Collider collider, int layerMask) => (layerMask & 1 << collider.Object.Layer) != 0;

    private static void UpdateTriggers()
    {
        if (triggers.Count == 0)
            return;
        moving.Clear();
        foreach (var collider in colliders)
            if (collider.Moving)
                moving.Add(collider);
        // Listeners may add and disable triggers.
        for (int i = 0; i < triggers.Count; i++)
            triggers[i].UpdateContacts(moving);
        triggers.RemoveAll(static trigger => !trigger.IsActive && trigger.IsEmpty);
    }

    private static void Reset()
    {
        colliders.Clear();
        triggers.Clear();
        moving.Clear();
    }
}
