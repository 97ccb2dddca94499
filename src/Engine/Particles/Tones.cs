namespace Engine;

/// <summary>The four colours of an effect, from the dark rim of its shapes to their pale core.</summary>
internal sealed record Tones(Color Rim, Color Main, Color Light, Color Core)
{
    /// <summary>Interpolates between neighbouring tones, clamped at both ends.</summary>
    public Color At(float tone) => tone switch
    {
        < 1 => Color.Lerp(Rim, Main, tone),
        < 2 => Color.Lerp(Main, Light, tone - 1),
        _ => Color.Lerp(Light, Core, tone - 2),
    };
}
