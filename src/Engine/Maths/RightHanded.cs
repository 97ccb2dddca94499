using System.Numerics;

namespace Engine;

/// <summary>
/// Converts figures, moves and effects, which are authored right-handed with left at +x, by mirroring x. Triangle winding
/// stays the same, because the view matrix mirrors z.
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
