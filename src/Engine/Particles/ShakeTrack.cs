namespace Engine;

/// <summary>Triggers a camera shake.</summary>
internal sealed class ShakeTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    public float Metres { get; } = words.Number("shake", 0);
}
