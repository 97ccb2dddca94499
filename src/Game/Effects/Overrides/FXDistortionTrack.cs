/*
 * Overrides the scene's distortion from two value sets, the base set on MOVE and the additive one
 * on HIT.
 */
using Brask;
using Brask.Sarvik;
using Engine;

public sealed class FXDistortionTrack : FXRenderOverrideTrack
{
    public float multiplierOverride = 100, multiplierOverride2 = 100;
    public Curve contribution = FXCurves.Zero, contribution2 = FXCurves.Zero;

    /// <summary>
    /// Makes UpdateTrack skip the front-end choice, so FEActive changes nothing here.
    /// </summary>
    protected override bool HasFrontEndSet => false;

    protected override bool IsAllowedBy(RenderProfile profile) => profile.postfx_distortion;

    protected override void Write(RenderGlobals globals, RenderGlobals.OverrideChannel channel, ValueSet set, float t)
    {
        // The third set has no fields here, so anotherAdditiveActive writes nothing.
        if (set == ValueSet.Base)
            globals.DistortionMixer.SetOverrideChannel(channel, multiplierOverride, contribution.At(t));
        else if (set == ValueSet.Additive)
            globals.DistortionMixer.SetOverrideChannel(channel, multiplierOverride2, contribution2.At(t));
    }
}
