using System.Numerics;

namespace Engine;

/// <summary>Euler angles in degrees, applied about z, then x, then y.</summary>
public static class Angles
{
    public const float DEGREES = 180 / MathF.PI;

    public static Quaternion FromEuler(Vector3 degrees)
    {
        var angles = degrees / DEGREES;
        return Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);
    }

    /// <summary>Each angle lies in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        float sine = 2 * (w * x - y * z);
        // Gimbal lock: y and z turn about the same axis, so put all of it in y.
        if (MathF.Abs(sine) > 0.99999f)
            return new Vector3(
                sine > 0 ? 90 : 270,
                Wrap(2 * MathF.Atan2(y, w) * DEGREES),
                0);
        return new Vector3(
            Wrap(MathF.Asin(sine) * DEGREES),
            Wrap(MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y)) * DEGREES),
            Wrap(MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z)) * DEGREES));
    }

    /// <summary>The angle in [0, 360).</summary>
    public static float Wrap(float degrees)
    {
        float rest = degrees % 360;
        if (rest < 0)
            rest += 360;
        // A tiny negative angle rounds up to a full turn.
        return rest >= 360 ? 0 : rest;
    }

    /// <summary>The rotation that looks along a direction with y up; null for a zero direction.</summary>
    public static Quaternion? LookAlong(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-12f)
            return null;
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        float yaw = flat > 0 ? MathF.Atan2(direction.X, direction.Z) : 0;
        return Quaternion.CreateFromYawPitchRoll(yaw, -MathF.Atan2(direction.Y, flat), 0);
    }
}
