/*
 * Overrides the UI vertex lighting for an effect: Write samples the colour, multiplier and
 * contribution of the chosen value set at t and hands all three to one channel of the mixer.
 */
using Brask;
using Engine;

public sealed class FXUILightingTrack : FXRenderOverrideTrack
{
    public Gradient uiColorOverride = FXCurves.White, uiColorOverride2 = FXCurves.White, uiColorOverride3 = FXCurves.White;
    public Curve multiplierOverride = FXCurves.One, multiplierOverride2 = FXCurves.One, multiplierOverride3 = FXCurves.One;
    public Curve contribution = FXCurves.Zero, contribution2 = FXCurves.Zero, contribution3 = FXCurves.Zero;

    protected override bool HasFrontEndSet => false;

    /// <summary>
    /// With no front-end set, the first value slot of each Pick repeats the base value.
    /// </summary>
    protected override void Write(RenderGlobals globals, RenderGlobals.OverrideChannel channel, ValueSet set, float t) =>
        globals.UIVertexLightMixer.SetOverrideChannel(
            channel,
            Pick(set, uiColorOverride, uiColorOverride, uiColorOverride2, uiColorOverride3).At(t),
            Pick(set, multiplierOverride, multiplierOverride, multiplierOverride2, multiplierOverride3).At(t),
            Pick(set, contribution, contribution, contribution2, contribution3).At(t));
}
