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
        if (IsActive && parentContainer is { fxLength: > 0 } effect)
            effect.SetTimeScale(timeScale.At(time / effect.fxLength));
    }

    /// <summary>An effect that is cut short must not leave the game in slow motion.</summary>
    public override void ClearPrefab()
    {
        base.ClearPrefab();
        if (parentContainer is { timeScale: not 1 } effect)
            effect.SetTimeScale(1);
    }
}
