/*
 * Moves finalPos through a series of random jumps that get smaller, without touching any transform
 * itself. ApplyShake resets the counters, and OnLateFrame then advances the time, lets BeginCycle
 * count and weaken the jumps, and blends from srcPos to the shakeOffset that FindPoint picked.
 * When the shake ends, finalPos keeps its last value, and the next shake sets out from there.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Computes a decaying random offset for others to apply.</summary>
public sealed class Shake : Component
{
    public enum ShakeState
    {
        IDLE = 0,
        SHAKE = 1,
    }

    public Vector3 shakeAmplitude = new(0.1f);
    public float decayRate = 0.5f;
    public float speed = 5;
    public bool normalizeShake = true;
    public bool squarePercent;

    /// <summary>Each jump leads there and back, so there are half as many.</summary>
    public bool returnToCentre;
    public bool decayTime = true;
    public float decayTimeFactor = 0.1f;
    public float timeScale = 1;

    private Vector3 srcPos, shakeOffset;
    private ShakeState currentState;
    private float numShakes, currentShake, currentDecay = 1, timeBetweenCycles, timeSinceLastCycle;
    private bool findNewPoint = true;

    public Vector3 finalPos { get; private set; }

    public bool IsShaking => currentState == ShakeState.SHAKE;

    /// <param name="decay">What is left of the amplitude after each jump.</param>
    /// <param name="shakeSpeed">12 are one jump a second.</param>
    public void ApplyShake(int totalShakes, float decay, float shakeSpeed, Vector3 amplitude)
    {
        currentDecay = 1;
        currentShake = 0;
        findNewPoint = true;
        currentState = ShakeState.SHAKE;
        shakeAmplitude = amplitude;
        decayRate = decay;
        speed = shakeSpeed;
        // May end in a half, which counts as a whole jump: 5 shakes give 2.5, and so three jumps
        // there and back.
        numShakes = returnToCentre ? totalShakes / 2f : totalShakes;
        timeSinceLastCycle = 0;
        timeBetweenCycles = 12 / speed * timeScale;
    }

    public void StopShake() => currentState = ShakeState.IDLE;

    protected override void OnLateFrame()
    {
        if (!IsShaking)
            return;
        timeSinceLastCycle += Clock.RealDelta;
        // At most one jump begins in a frame, so after a long frame the time may still exceed the
        // cycle; the part is capped at 1 for that.
        if (timeSinceLastCycle > timeBetweenCycles && !BeginCycle())
            return;
        if (findNewPoint)
            FindPoint();
        float part = Math.Min(timeSinceLastCycle / timeBetweenCycles, 1);
        // Rises to 1 at half time and falls again: 0.75 becomes 0.5.
        if (returnToCentre)
            part = part <= 0.5f ? part * 2 : 2 - part * 2;
        finalPos = Vector3.Lerp(srcPos, shakeOffset, squarePercent ? part * part : part);
    }

    /// <returns>False after the last one.</returns>
    private bool BeginCycle()
    {
        // Subtracting, in place of setting zero, carries the overshoot into the next jump.
        timeSinceLastCycle -= timeBetweenCycles;
        // Later jumps get quicker too: with a decay rate of 0.5 and a factor of 0.1, each cycle is
        // 5% shorter than the last.
        if (decayTime)
            timeBetweenCycles -= decayTimeFactor * timeBetweenCycles * (1 - decayRate);
        currentDecay *= decayRate;
        currentShake++;
        findNewPoint = numShakes > currentShake;
        if (!findNewPoint)
            StopShake();
        return findNewPoint;
    }

    private void FindPoint()
    {
        findNewPoint = false;
        srcPos = finalPos;
        var way = new Vector3(Rand.Range(-1f, 1f), Rand.Range(-1f, 1f), Rand.Range(-1f, 1f));
        // Normalizing a zero vector would give NaN, which finalPos would then keep.
        if (normalizeShake && way != Vector3.Zero)
            way = Vector3.Normalize(way);
        shakeOffset = way * shakeAmplitude * currentDecay;
    }
}
