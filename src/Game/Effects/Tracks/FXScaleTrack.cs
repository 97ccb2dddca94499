/*
 * Sets the uniform scale of the track's own object from a curve over the effect's progress, times
 * a factor that depends on the effect's length.
 */
using Engine;

/// <summary>Scales the effect's own object, never below 1.</summary>
public sealed class FXScaleTrack : FXTrack
{
    public Curve scale = FXCurves.One;

    /// <summary>A factor by the effect's length in seconds.</summary>
    public Curve contributionOverTimeMultiplier = FXCurves.One;

    /// <summary>
    /// Null until the first active update after Initialize, then kept, so a later change of the
    /// length does not alter it.
    /// </summary>
    private float? contribution;

    public override bool UsesPrefab() => false;

    public override void Initialize()
    {
        base.Initialize();
        contribution = null;
    }

    public override void UpdateTrack(float time)
    {
        base.UpdateTrack(time);
        if (!IsActive || parentContainer is not { fxLength: > 0 and var length })
            return;
        // The factor counts only while it is below the length: for 2 seconds, 1.5 is kept but 3
        // becomes 1.
        contribution ??= contributionOverTimeMultiplier.At(length) is var factor && factor < length ? factor : 1;
        Transform.LocalScale = new(Math.Max(1, scale.At(time / length) * contribution.Value));
    }
}
