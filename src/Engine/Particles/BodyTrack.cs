namespace Engine;

/// <summary>Tints or dissolves the effect's figure.</summary>
internal sealed class BodyTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    private readonly float tone = json.Number("body", 0);

    /// <summary>How much of the tone is mixed in.</summary>
    private readonly Curve mix = json.Curve("mix", 0);

    /// <summary>1 hides the figure.</summary>
    private readonly Curve erode = json.Curve("erode", 0);

    public override bool IsVisible => true;

    public void Paint(Model figure, Tones tones, float time, float presence) =>
        BodyPaint.Add(figure, tones.At(tone).WithAlpha(mix.At(time) * presence), erode.At(time));
}
