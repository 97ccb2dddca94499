using System.Numerics;

namespace Engine;

/// <summary>From where and how a picture is taken.</summary>
/// <param name="FieldOfView">In degrees, from the lower to the upper edge.</param>
public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    public static CameraPose Lerp(in CameraPose from, in CameraPose to, float part) => new(
        Ease.Lerp(from.Position, to.Position, part),
        Ease.Slerp(from.Rotation, to.Rotation, part),
        Ease.Lerp(from.FieldOfView, to.FieldOfView, part));
}
