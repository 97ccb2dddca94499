using System.Numerics;

namespace Engine;

/// <summary>A collider in world space: an oriented box or a capsule. A sphere is a capsule of length 0.</summary>
internal readonly partial struct WorldShape
{
    private readonly Vector3 center;

    private readonly float boundingRadius;

    private readonly bool isBox;

    /// <summary>The box's unit axes and half extents.</summary>
    private readonly Vector3 x, y, z, half;

    /// <summary>From the centre to the upper end of the capsule's axis.</summary>
    private readonly Vector3 halfAxis;

    private readonly float radius;

    private WorldShape(Vector3 center, Quaternion rotation, Vector3 half)
    {
        this.center = center;
        this.half = half;
        boundingRadius = half.Length();
        isBox = true;
        x = Vector3.Transform(Vector3.UnitX, rotation);
        y = Vector3.Transform(Vector3.UnitY, rotation);
        z = Vector3.Transform(Vector3.UnitZ, rotation);
    }

    private WorldShape(Vector3 center, Vector3 halfAxis, float radius) =>
        (this.center, this.halfAxis, this.radius, boundingRadius) = (center, halfAxis, radius, halfAxis.Length() + radius);

    public static WorldShape Sphere(Vector3 center, float radius) => new(center, Vector3.Zero, radius);

    public static WorldShape Of(Collider collider)
    {
        var transform = collider.Transform;
        var scale = Vector3.Abs(transform.WorldScale);
        var center = transform.PointToWorld(collider.Center);
        if (collider.Shape == ColliderShape.Box)
            return new(center, transform.WorldRotation, Vector3.Abs(collider.Size) * scale / 2);
        if (collider.Shape == ColliderShape.Sphere)
            return Sphere(center, collider.Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
        float radius = collider.Radius * MathF.Max(scale.X, scale.Z);
        return new(center, transform.Up * MathF.Max(0, collider.Height * scale.Y / 2 - radius), radius);
    }
}
