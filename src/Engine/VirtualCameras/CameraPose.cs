using System.Numerics;

namespace Engine;

/// <summary>From where and how a picture is taken.</summary>
/// <param name="FieldOfView">In degrees, from the lower to the upper edge.</param>
/// <param name="Subject">What the picture is of, if that is known: a blend goes round it and doesn't lose it.</param>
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

    /// <summary>Where that point lies as the camera sees it.</summary>
    private Vector3 ToLocal(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));

    /// <summary>Each angle by itself: on the shortest way between two upright views the horizon would tilt.</summary>
    private static Quaternion LerpAngles(Quaternion from, Quaternion to, float part)
    {
        var start = Angles.ToEuler(from);
        var way = Angles.ToEuler(to) - start;
        return Angles.FromEuler(start + new Vector3(Shorten(way.X), Shorten(way.Y), Shorten(way.Z)) * part);
    }

    private static float Shorten(float degrees) => degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
}
