/*
 * Writes a vignette override to the render globals: a darkness, an overall contrast and a contrast
 * each for red, green and blue. Each Write picks one of four value sets (front end, base, second,
 * third) and sends it to the same channel of five mixers. The amounts are constants, and only the
 * two contribution curves are sampled at t, so a change over time has to be drawn in the
 * contributions.
 */
using Brask;
using Brask.Sarvik;
using Engine;

public sealed class FXVignetteTrack : FXRenderOverrideTrack
{
    public float multiplierOverrideFE = 100, multiplierOverride = 100, multiplierOverride2 = 100, multiplierOverride3 = 100;
    public float contrastOverrideFE, contrastOverride, contrastOverride2, contrastOverride3;
    public float contrastROverrideFE = 0.5f, contrastROverride = 0.5f, contrastROverride2 = 0.5f, contrastROverride3 = 0.5f;
    public float contrastGOverrideFE = 0.5f, contrastGOverride = 0.5f, contrastGOverride2 = 0.5f, contrastGOverride3 = 0.5f;
    public float contrastBOverrideFE = 0.5f, contrastBOverride = 0.5f, contrastBOverride2 = 0.5f, contrastBOverride3 = 0.5f;
    /// <summary>
    /// Both kinds of contribution start as the zero curve, so Write passes a weight of 0 until a
    /// curve is set.
    /// </summary>
    public Curve contributionFE = FXCurves.Zero, contribution = FXCurves.Zero;
    public Curve contribution2 = FXCurves.Zero, contribution3 = FXCurves.Zero;
    public Curve contrastContributionFE = FXCurves.Zero, contrastContribution = FXCurves.Zero;
    public Curve contrastContribution2 = FXCurves.Zero, contrastContribution3 = FXCurves.Zero;

    protected override bool IsAllowedBy(RenderProfile profile) => profile.postfx_vignette;

    protected override void Write(RenderGlobals globals, RenderGlobals.OverrideChannel channel, ValueSet set, float t)
    {
        float darkness = Pick(set, multiplierOverrideFE, multiplierOverride, multiplierOverride2, multiplierOverride3);
        globals.VignetteMixer.SetOverrideChannel(channel, darkness, Pick(set, contributionFE, contribution, contribution2, contribution3).At(t));

        // One contribution weighs all four contrast mixers, so the overall contrast and its colour
        // channels blend in step and can't be timed apart.
        float mix = Pick(set, contrastContributionFE, contrastContribution, contrastContribution2, contrastContribution3).At(t);
        float contrast = Pick(set, contrastOverrideFE, contrastOverride, contrastOverride2, contrastOverride3);
        float red = Pick(set, contrastROverrideFE, contrastROverride, contrastROverride2, contrastROverride3);
        float green = Pick(set, contrastGOverrideFE, contrastGOverride, contrastGOverride2, contrastGOverride3);
        float blue = Pick(set, contrastBOverrideFE, contrastBOverride, contrastBOverride2, contrastBOverride3);
        globals.VignetteContrastMixer.SetOverrideChannel(channel, contrast, mix);
        globals.VignetteContrastRMixer.SetOverrideChannel(channel, red, mix);
        globals.VignetteContrastGMixer.SetOverrideChannel(channel, green, mix);
        globals.VignetteContrastBMixer.SetOverrideChannel(channel, blue, mix);
    }
}
