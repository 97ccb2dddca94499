using System.Numerics;

namespace Engine;

/// <summary>A camera's position, rotation and field of view.</summary>
/// <param name="FieldOfView">The vertical field of view in degrees.</param>
/// <param name="Subject">The point being looked at, if known. Blends orbit it to keep it in view.</param>
public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView, Vector3? Subject = null)
{
    public static CameraPose Lerp(in CameraPose from, in CameraPose to, float part)
    {
        if (part <= 0)
            return from;
        if (part >= 1)
            return to;
        var rotation = LerpAngles(from.Rotation, to.Rotation, part);
        float fieldOfView = Ease.Lerp(from.FieldOfView, to.FieldOfView, part);
        if (from.Subject is not { } before || to.Subject is not { } after)
            return new(Ease.Lerp(from.Position, to.Position, part), rotation, fieldOfView, to.Subject ?? from.Subject);
        var subject = Ease.Lerp(before, after, part);
        var seen = Ease.Lerp(from.ToLocal(before), to.ToLocal(after), part);
        return new(subject - Vector3.Transform(seen, rotation), rotation, fieldOfView, subject);
    }

    /// <summary>Transforms a point into the camera's space.</summary>
    private Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));

    /// <summary>Interpolates each Euler angle separately, since a slerp between upright views would tilt the horizon.</summary>
    private static Quaternion LerpAngles(Quaternion from, Quaternion to, float part)
    {
        var start = Angles.ToEuler(from);
        var difference = Angles.ToEuler(to) - start;
        return Angles.FromEuler(start + new Vector3(Shorten(difference.X), Shorten(difference.Y), Shorten(difference.Z)) * part);
    }

    private static float Shorten(float degrees) => degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
}
