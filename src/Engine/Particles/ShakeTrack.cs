namespace Engine;

/// <summary>A blow that the camera feels.</summary>
internal sealed class ShakeTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    public float Metres { get; } = words.Number("shake", 0);
}
