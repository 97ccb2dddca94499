using Engine;

/// <summary>Base class of the mixers that blend override channels over one value of the render globals.</summary>
public abstract class OverrideMixer(string name, int numChannels)
{
    protected readonly float[] overrideMix = new float[numChannels];

    private double? rampDownStart;
    private float rampDownTime;

    /// <summary>Scales all channels: 1, falling to 0 during a ramp-down.</summary>
    protected float Ramp => rampDownStart is not { } start ? 1
        : rampDownTime > 0 ? Math.Clamp(1 - (float)(Clock.RealNow - start) / rampDownTime, 0, 1)
        : 0;

    public void ClearOverrideMixes() => Array.Clear(overrideMix);

    /// <summary>Fades all channels out in real time. They stay off until <see cref="ResetRamp"/>.</summary>
    public void RampDown(float seconds) => (rampDownStart, rampDownTime) = (Clock.RealNow, seconds);

    public void ResetRamp() => rampDownStart = null;

    public override string ToString() => name;
}
