/*
 * Drives a pooled lens flare: events run through the base class, and then scale, brightness and
 * tint are read from curves at the effect's progress. The flare is disabled when it is borrowed,
 * stopped, reset or given back.
 */
using Brask.Sarvik;
using Engine;

/// <summary>Shows a lens flare that follows curves over the effect's length.</summary>
public sealed class FXFlareTrack : FXTrack
{
    public Curve scaleContribution = FXCurves.Zero;
    public Curve brightnessContribution = FXCurves.Zero;
    public Gradient tintGradient = FXCurves.White;

    /// <summary>Each effect pools its own flares.</summary>
    public override string PrefabName => field ??= $"{base.PrefabName}_{parentContainer?.Name}";

    protected override Type UsualEvent => typeof(FXEnableFlareEvent);

    private Flare? Flare => PrefabInstance?.Get<Flare>();

    public override void Initialize()
    {
        base.Initialize();
        Stop();
    }

    public override void UpdateTrack(float time)
    {
        // Without a flare the base update is skipped too, so the track's events do not run.
        if (Flare is not { } flare)
            return;
        base.UpdateTrack(time);
        // At 1 second of a 4-second effect t is 0.25; past the end it stays at 1.
        if (FindProgress(time) is not { } t)
            return;
        flare.Scale = scaleContribution.At(t);
        flare.Brightness = brightnessContribution.At(t);
        flare.Tint = tintGradient.At(t).WithAlpha(flare.Brightness);
    }

    public override void ClearPrefab()
    {
        // This must come before the base call, which drops PrefabInstance; afterwards Flare is
        // null and the pool would get back an enabled flare.
        Stop();
        base.ClearPrefab();
    }

    public override void Stop() => Flare?.Enabled = false;

    public override void Reset() => Stop();

    protected override bool IsAllowedBy(RenderProfile profile) => profile.fx_flare;
}
