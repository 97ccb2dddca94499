namespace Engine;

/// <summary>Draws ribbons in the four tones along the effect's flight path.</summary>
internal sealed class RibbonTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    private readonly float width = json.Number("trail", 1);

    /// <summary>The lifetime of each point of the path.</summary>
    public float Lifetime { get; } = json.Seconds("keep") ?? 0.1f;

    public override bool IsVisible => true;

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        painter.SetTones(run.Tones, 0, 1);
        painter.Add(run.Ribbon!, width * painter.Size * painter.Unit);
    }
}
