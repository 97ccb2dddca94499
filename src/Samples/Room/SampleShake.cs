using System.Numerics;
using Engine;

namespace Brask.Sarvik.Sample;

/// <summary>Shakes the picture of the virtual camera on its object when a strong blow lands.</summary>
public sealed class SampleShake : CameraCorrection
{
    private const float TURNS_A_SECOND = 18;

    private Shake shake;
    private float left;

    public void Begin(Shake begun) => (shake, left) = (begun, begun.Seconds);

    protected override CameraPose Correct(CameraPose pose)
    {
        if (left <= 0)
            return pose;
        left -= Clock.Delta;
        var (up, right) = MathF.SinCos(left * TURNS_A_SECOND * MathF.Tau);
        var way = new Vector3(right, up, 0) * (shake.Metres * MathF.Max(0, left / shake.Seconds));
        return pose with { Position = pose.Position + Vector3.Transform(way, pose.Rotation) };
    }
}
