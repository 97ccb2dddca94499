/*
 * Holds one mixer for each value that an effect may override, so that the set's own fields stay
 * untouched. The frame writers pass a field to its mixer's Evaluate and use the result, which
 * means that a change to a mixer shows when the next frame is written. AllMixers gathers them for
 * the two methods that end overrides together.
 */
namespace Brask;

// The values that effects may override for a while.
public sealed partial class RenderGlobals
{
    /// <summary>
    /// NUM_CHANNELS is the number of channels before it, so a new channel goes in front of it and
    /// raises it by one.
    /// </summary>
    public enum OverrideChannel
    {
        MOVE = 0,
        HIT = 1,
        AILMENT = 2,
        NUM_CHANNELS = 3,
    }

    public readonly VertexLightMixer GlobalVertexLightMixer = new(nameof(GlobalVertexLightMixer));
    public readonly VertexLightMixer UIVertexLightMixer = new(nameof(UIVertexLightMixer));
    public readonly PostEffectsMixer VignetteMixer = new(nameof(VignetteMixer));
    public readonly PostEffectsMixer VignetteContrastMixer = new(nameof(VignetteContrastMixer));
    public readonly PostEffectsMixer VignetteContrastRMixer = new(nameof(VignetteContrastRMixer));
    public readonly PostEffectsMixer VignetteContrastGMixer = new(nameof(VignetteContrastGMixer));
    public readonly PostEffectsMixer VignetteContrastBMixer = new(nameof(VignetteContrastBMixer));
    public readonly PostEffectsMixer BloomMixer = new(nameof(BloomMixer));
    public readonly PostEffectsMixer BloomLDRMixer = new(nameof(BloomLDRMixer));
    public readonly PostEffectsMixer BloomHDRMixer = new(nameof(BloomHDRMixer));
    public readonly PostEffectsMixer BloomCloseMixer = new(nameof(BloomCloseMixer));
    public readonly PostEffectsMixer BloomFarMixer = new(nameof(BloomFarMixer));
    public readonly PostEffectsMixer DistortionMixer = new(nameof(DistortionMixer));
    public readonly PostEffectsMixer DOFSizeMixer = new(nameof(DOFSizeMixer));
    public readonly PostEffectsMixer DOFFocalMixer = new(nameof(DOFFocalMixer));
    public readonly PostEffectsMixer DOFSpreadMixer = new(nameof(DOFSpreadMixer));

    /// <summary>
    /// A mixer that is missing from this list would still be evaluated each frame, but its
    /// overrides would survive both a reset and a ramp down. The array is built anew on each read.
    /// </summary>
    private OverrideMixer[] AllMixers =>
    [
        GlobalVertexLightMixer, UIVertexLightMixer, DistortionMixer, DOFSizeMixer, DOFFocalMixer, DOFSpreadMixer,
        VignetteMixer, VignetteContrastMixer, VignetteContrastRMixer, VignetteContrastGMixer, VignetteContrastBMixer,
        BloomMixer, BloomLDRMixer, BloomHDRMixer, BloomCloseMixer, BloomFarMixer,
    ];

    /// <summary>
    /// Clears the mixes at once, whereas RampDownAllOverrides hands each mixer a duration in
    /// seconds.
    /// </summary>
    public void ResetAllOverrideMixers() => Array.ForEach(AllMixers, static mixer => mixer.ClearOverrideMixes());

    public void RampDownAllOverrides(float seconds) => Array.ForEach(AllMixers, mixer => mixer.RampDown(seconds));
}
