/*
 * Blends override channels over one float, in index order, so a last channel with a full mix hides
 * the base value and all channels before it.
 */
using Brask;
using Engine;

public sealed class PostEffectsMixer(string name, int numChannels = (int)RenderGlobals.OverrideChannel.NUM_CHANNELS)
    : OverrideMixer(name, numChannels)
{
    private readonly float[] overrideValue = new float[numChannels];

    public void SetOverrideChannel(RenderGlobals.OverrideChannel channel, float value, float mix) =>
        (overrideValue[(int)channel], overrideMix[(int)channel]) = (value, mix);

    /// <summary>Later channels blend over earlier ones.</summary>
    public float Evaluate(float baseValue)
    {
        // A mix of 0 leaves the value untouched, which is how unused channels drop out.
        for (int i = 0; i < overrideMix.Length; i++)
            baseValue = Ease.Lerp(baseValue, overrideValue[i], Ramp * overrideMix[i]);
        return baseValue;
    }
}
