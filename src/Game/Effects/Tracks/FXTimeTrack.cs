using Engine;

/// <summary>Changes the speed of the game over the effect's length, and holds hit-stop events.</summary>
public sealed class FXTimeTrack : FXTrack
{
    public Curve timeScale = FXCurves.One;

    protected override Type UsualEvent => typeof(FXTimeScaleEvent);

    public override bool UsesPrefab() => false;

    public override void UpdateTrack(float time)
    {
        base.UpdateTrack(time);
        if (!IsActive || parentContainer is not { fxLength: > 0 } effect)
            return;
        // All effects share one time scale, so a track at normal speed must not cancel another effect's slow motion.
        float scale = timeScale.At(time / effect.fxLength);
        if (scale != 1 || effect.timeScale != 1)
            effect.SetTimeScale(scale);
    }

    /// <summary>An effect that is cut short must not leave the game in slow motion.</summary>
    public override void ClearPrefab()
    {
        base.ClearPrefab();
        if (parentContainer is { timeScale: not 1 } effect)
            effect.SetTimeScale(1);
    }
}
