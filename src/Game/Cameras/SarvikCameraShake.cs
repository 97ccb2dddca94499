using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Shakes the virtual camera on its object, in real time.</summary>
public sealed class SarvikCameraShake : CameraCorrection
{
    private Vector3 shakeAmplitude;
    private float numShakes;
    private float decayRate;
    private float speed;
    private float cycles;

    public void ApplyShake(float totalShakes, float decay, float shakeSpeed, Vector3 amplitude, Vector3 rotation) =>
        (numShakes, decayRate, speed, shakeAmplitude, cycles) = (totalShakes, decay, shakeSpeed, amplitude, 0);

    protected override CameraPose Correct(CameraPose pose)
    {
        if ((cycles += Clock.RealDelta * speed) >= numShakes)
            return pose;
        var (up, right) = MathF.SinCos(cycles * MathF.Tau);
        var offset = new Vector3(right, up, 0) * shakeAmplitude * MathF.Pow(decayRate, cycles);
        return pose with { Position = pose.Position + Vector3.Transform(offset, pose.Rotation) };
    }
}
