using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Shakes the virtual camera on its object. It runs in real time, so that it also shows during a hit-stop.</summary>
public sealed class SarvikCameraShake : CameraCorrection
{
    public enum ShakeState
    {
        IDLE = 0,
        SHAKE = 1,
    }

    /// <summary>The speed at which one cycle lasts a second.</summary>
    public const float ONE_CYCLE_PER_SECOND = 12;

    /// <summary>Every cycle swings by the full amplitude.</summary>
    public bool normalizeShake = true;

    /// <summary>Every cycle eases in.</summary>
    public bool squarePercent;

    /// <summary>Every cycle goes out and back.</summary>
    public bool returnToCentre;

    /// <summary>Cycles get shorter as they get weaker, by <see cref="decayTimeFactor"/>.</summary>
    public bool decayTime = true;

    public float decayTimeFactor = 0.1f;
    public float timeScale = 1;

    private Vector3 shakeAmplitude, shakeRotation;
    private Vector3 srcPos, srcRot, shakeOffset, rotationOffset, finalPos, finalRot;
    private float numShakes, decayRate, currentDecay, timeBetweenCycles, timeSinceLastCycle;
    private double lastTimeSinceStartup;
    private int currentShake;

    public ShakeState CurrentState { get; private set; }

    /// <summary>Starts a shake from the current offset, replacing a running one.</summary>
    /// <param name="decay">The factor by which each cycle is weaker than the last.</param>
    /// <param name="shakeSpeed">See <see cref="ONE_CYCLE_PER_SECOND"/>.</param>
    /// <param name="amplitude">Along the camera's own axes.</param>
    /// <param name="rotation">In degrees.</param>
    public void ApplyShake(float totalShakes, float decay, float shakeSpeed, Vector3 amplitude, Vector3 rotation)
    {
        shakeAmplitude = amplitude;
        shakeRotation = rotation;
        decayRate = decay;
        numShakes = returnToCentre ? totalShakes / 2 : totalShakes;
        currentDecay = 1;
        currentShake = 0;
        timeSinceLastCycle = 0;
        timeBetweenCycles = ONE_CYCLE_PER_SECOND / shakeSpeed * timeScale;
        lastTimeSinceStartup = Clock.RealNow;
        CurrentState = ShakeState.SHAKE;
        FindNewPoint();
    }

    public void StopShake() => (CurrentState, finalPos, finalRot) = (ShakeState.IDLE, Vector3.Zero, Vector3.Zero);

    protected override CameraPose Correct(CameraPose pose)
    {
        if (CurrentState != ShakeState.SHAKE || !Advance())
            return pose;
        float t = MathF.Min(timeSinceLastCycle / timeBetweenCycles, 1);
        if (returnToCentre)
            t = 1 - MathF.Abs(2 * t - 1);
        if (squarePercent)
            t *= t;
        (finalPos, finalRot) = (Vector3.Lerp(srcPos, shakeOffset, t), Vector3.Lerp(srcRot, rotationOffset, t));
        return pose with
        {
            Position = pose.Position + Vector3.Transform(finalPos, pose.Rotation),
            Rotation = pose.Rotation * Angles.FromEuler(finalRot),
        };
    }

    /// <returns>False when the last cycle has ended.</returns>
    private bool Advance()
    {
        timeSinceLastCycle += (float)(Clock.RealNow - lastTimeSinceStartup);
        lastTimeSinceStartup = Clock.RealNow;
        if (timeSinceLastCycle <= timeBetweenCycles)
            return true;
        timeSinceLastCycle -= timeBetweenCycles;
        if (decayTime)
            timeBetweenCycles -= decayTimeFactor * timeBetweenCycles * (1 - decayRate);
        currentDecay *= decayRate;
        if (++currentShake >= numShakes)
        {
            StopShake();
            return false;
        }
        FindNewPoint();
        return true;
    }

    private void FindNewPoint()
    {
        (srcPos, srcRot) = (finalPos, finalRot);
        shakeOffset = RandomDirection() * shakeAmplitude * currentDecay;
        rotationOffset = RandomDirection() * shakeRotation * currentDecay;
    }

    private Vector3 RandomDirection()
    {
        var direction = new Vector3(Rand.Range(-1f, 1f), Rand.Range(-1f, 1f), Rand.Range(-1f, 1f));
        return normalizeShake && direction != Vector3.Zero ? Vector3.Normalize(direction) : direction;
    }
}
