namespace Engine;

/// <summary>Triggers a camera shake.</summary>
internal sealed class ShakeTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    public float Metres { get; } = json.Number("shake", 0);
}
