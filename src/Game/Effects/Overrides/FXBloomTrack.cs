/*
 * Overrides the scene's bloom over the length of an effect. The base class's UpdateTrack chooses
 * the value sets and calls Write once for each active channel; Write then fills five mixers on
 * that channel. Intensity has its own contribution curve, while both thresholds and both distances
 * share the threshold curve.
 */
using Brask;
using Brask.Sarvik;
using Engine;

public sealed class FXBloomTrack : FXRenderOverrideTrack
{
    public float multiplierOverrideFE = 1, multiplierOverride = 1, multiplierOverride2 = 1, multiplierOverride3 = 1;
    public float thresholdFE = 0.4f, threshold = 0.4f, threshold2 = 0.4f, threshold3 = 0.4f;
    public float closeDistanceFE = 0.5f, closeDistance = 0.5f, closeDistance2 = 0.5f, closeDistance3 = 0.5f;
    public float farDistanceFE = 1.6f, farDistance = 1.6f, farDistance2 = 1.6f, farDistance3 = 1.6f;
    public Curve contributionFE = FXCurves.Zero, contribution = FXCurves.Zero;
    public Curve contribution2 = FXCurves.Zero, contribution3 = FXCurves.Zero;
    public Curve thresholdContributionFE = FXCurves.Zero, thresholdContribution = FXCurves.Zero;
    public Curve thresholdContribution2 = FXCurves.Zero, thresholdContribution3 = FXCurves.Zero;

    /// <summary>
    /// Any value but the exact string "Off" allows bloom.
    /// </summary>
    protected override bool IsAllowedBy(RenderProfile profile) => profile.postfx_bloom != "Off";

    protected override void Write(RenderGlobals globals, RenderGlobals.OverrideChannel channel, ValueSet set, float t)
    {
        // Multipliers, thresholds and distances do not vary with t; only the contribution passed
        // along with them does.
        float intensity = Pick(set, multiplierOverrideFE, multiplierOverride, multiplierOverride2, multiplierOverride3);
        globals.BloomMixer.SetOverrideChannel(channel, intensity, Pick(set, contributionFE, contribution, contribution2, contribution3).At(t));

        float mix = Pick(set, thresholdContributionFE, thresholdContribution, thresholdContribution2, thresholdContribution3).At(t);
        float limit = Pick(set, thresholdFE, threshold, threshold2, threshold3);
        globals.BloomLDRMixer.SetOverrideChannel(channel, limit, mix);
        globals.BloomHDRMixer.SetOverrideChannel(channel, limit, mix);
        globals.BloomCloseMixer.SetOverrideChannel(channel, Pick(set, closeDistanceFE, closeDistance, closeDistance2, closeDistance3), mix);
        globals.BloomFarMixer.SetOverrideChannel(channel, Pick(set, farDistanceFE, farDistance, farDistance2, farDistance3), mix);
    }

    // An effect that is destroyed or goes back to its pool leaves the mixers at the end of its curves.
    protected override void OnDisable()
    {
        // Goes through the same path as a normal update, so it reaches just the channels whose
        // sets are active; without a parent effect there is no length to sample at.
        if (parentContainer is { } effect)
            UpdateTrack(effect.fxLength);
    }
}
