using System.Numerics;

namespace Engine;

/// <summary>Light that falls on the ground in two steps.</summary>
internal sealed class LightTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    /// <summary>From which part of its power on the ground is lit, and by how much more.</summary>
    private static readonly (float Least, float Alpha)[] steps = [(0.1f, 0.17f), (0.3f, 0.2f)];

    // What flies ends at the chest, which is so far above the ground.
    private const float CHEST = 0.95f;

    private const float LIFT = 0.01f;

    private readonly float tone = words.Number("light", 0);
    private readonly Curve range = words.Curve("range", 1);
    private readonly Curve power = words.Curve("power", 1);

    public override bool IsVisible => true;

    public override float Radius => Position.MaxLength + range.MaxAbsValue;

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        float ground = On is "flight" or "impact" ? -CHEST : 0;
        var position = Position.At(time);
        float height = (position.Y - ground) * painter.Size, range = this.range.At(time) * painter.Size;
        painter.SetOrigin(position with { Y = ground + LIFT }, 0, 0);
        foreach (var (least, alpha) in steps)
        {
            // It fades evenly towards its range and is weaker the flatter it falls.
            float distance = height / (least + height / range);
            if (distance <= height)
                continue;
            painter.SetTones(run.Tones, tone, power.At(time) * alpha);
            painter.Add(FlatShape.Disc, Facing.Ground, new Vector2(MathF.Sqrt(distance * distance - height * height)), 0);
        }
    }
}
