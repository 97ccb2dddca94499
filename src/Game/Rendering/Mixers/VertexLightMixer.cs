/*
 * Blends override channels over a light colour after turning each colour into a signed tint, so
 * that darkening and brightening mix evenly around zero.
 */
using System.Numerics;
using Brask;
using Engine;

public sealed class VertexLightMixer(string name, int numChannels = (int)RenderGlobals.OverrideChannel.NUM_CHANNELS)
    : OverrideMixer(name, numChannels)
{
    private readonly Vector4[] overrideLight = new Vector4[numChannels];

    public void SetOverrideChannel(RenderGlobals.OverrideChannel channel, Color color, float multiplier, float mix) =>
        (overrideLight[(int)channel], overrideMix[(int)channel]) = (ToSigned(color, multiplier), mix);

    /// <returns>Signed around mid-grey, which means no tint.</returns>
    public Vector4 Evaluate(Color baseColor, float baseMultiply)
    {
        var light = ToSigned(baseColor, baseMultiply);
        // Each channel pulls the result so far towards its own tint: 0.2 with an override of 1 and
        // a mix of 0.5 gives 0.6.
        for (int i = 0; i < overrideMix.Length; i++)
            light += (overrideLight[i] - light) * overrideMix[i] * Ramp;
        return light;
    }

    /// <summary>
    /// With a multiplier of 2, white gives 1, mid-grey 0 and black -1. Alpha is shifted in the same
    /// way.
    /// </summary>
    public static Vector4 ToSigned(Color color, float multiplier) =>
        (new Vector4(color.R, color.G, color.B, color.A) - new Vector4(0.5f)) * multiplier;
}
