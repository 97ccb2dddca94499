/*
 * Overrides the colour and strength of the scene's vertex lighting along an effect. UpdateTrack in
 * the base class picks the sets and channels, and Write samples the gradient, multiplier and
 * contribution of one set at the same t.
 */
using Brask;
using Engine;

public sealed class FXEnvironmentLightingTrack : FXRenderOverrideTrack
{
    public Gradient environmentColorOverrideFE = FXCurves.White, environmentColorOverride = FXCurves.White;
    public Gradient environmentColorOverride2 = FXCurves.White, environmentColorOverride3 = FXCurves.White;
    public Curve multiplierOverrideFE = FXCurves.One, multiplierOverride = FXCurves.One;
    public Curve multiplierOverride2 = FXCurves.One, multiplierOverride3 = FXCurves.One;
    public Curve contributionFE = FXCurves.Zero, contribution = FXCurves.Zero;
    public Curve contribution2 = FXCurves.Zero, contribution3 = FXCurves.Zero;

    /// <summary>
    /// With baseActive and additiveActive set and no front-end set chosen, one update calls this
    /// twice: MOVE gets the unsuffixed values and HIT those with suffix 2.
    /// </summary>
    protected override void Write(RenderGlobals globals, RenderGlobals.OverrideChannel channel, ValueSet set, float t) =>
        globals.GlobalVertexLightMixer.SetOverrideChannel(
            channel,
            Pick(set, environmentColorOverrideFE, environmentColorOverride, environmentColorOverride2, environmentColorOverride3).At(t),
            Pick(set, multiplierOverrideFE, multiplierOverride, multiplierOverride2, multiplierOverride3).At(t),
            Pick(set, contributionFE, contribution, contribution2, contribution3).At(t));
}
