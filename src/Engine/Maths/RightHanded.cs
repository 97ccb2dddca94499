using System.Numerics;

namespace Engine;

/// <summary>
/// Figures, moves and effects are authored right-handed, with left at +x. Their importers bring everything over by
/// mirroring x; the order of a triangle's corners stays, because the renderer's view mirrors z.
/// </summary>
internal static class RightHanded
{
    /// <summary>A position or direction.</summary>
    public static Vector3 Mirror(Vector3 point) => point with { X = -point.X };

    public static Quaternion Mirror(Quaternion rotation) => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

    /// <summary>Degrees about x, then y, then z, as poses and moves write them; not mirrored yet.</summary>
    public static Quaternion FromAngles(Vector3 degrees)
    {
        var angles = degrees / Angles.DEGREES;
        return Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angles.Z)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, angles.Y)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, angles.X);
    }
}
