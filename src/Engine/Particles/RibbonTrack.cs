namespace Engine;

/// <summary>Ribbons in the four tones along the way that the effect flies.</summary>
internal sealed class RibbonTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    private readonly float width = words.Number("trail", 1);

    /// <summary>How long each stretch of the way stays in sight.</summary>
    public float Lifetime { get; } = words.Seconds("keep") ?? 0.1f;

    public override bool IsVisible => true;

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        painter.SetTones(run.Tones, 0, 1);
        painter.Add(run.Ribbon!, width * painter.Size * painter.Unit);
    }
}
