using System.Numerics;

namespace Engine;

/// <summary>A pool of light on the ground, in two brightness steps.</summary>
internal sealed class LightTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    /// <summary>The intensity threshold and added alpha of each step.</summary>
    private static readonly (float MinIntensity, float Alpha)[] steps = [(0.1f, 0.17f), (0.3f, 0.2f)];

    // Projectiles end at chest height.
    private const float CHEST = 0.95f;

    private const float LIFT = 0.01f;

    private readonly float tone = json.Number("light", 0);
    private readonly Curve range = json.Curve("range", 1);
    private readonly Curve power = json.Curve("power", 1);

    public override bool IsVisible => true;

    public override float Radius => Position.MaxLength + range.MaxAbsValue;

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        float ground = On is "flight" or "impact" ? -CHEST : 0;
        var position = Position.At(time);
        float height = (position.Y - ground) * painter.Size, range = this.range.At(time) * painter.Size;
        painter.SetOrigin(position with { Y = ground + LIFT }, 0, 0);
        foreach (var (minIntensity, alpha) in steps)
        {
            // The light falls off linearly with distance, and with the angle of incidence.
            float distance = height / (minIntensity + height / range);
            if (distance <= height)
                continue;
            painter.SetTones(run.Tones, tone, power.At(time) * alpha);
            painter.Add(FlatShape.Disc, Facing.Ground, new Vector2(MathF.Sqrt(distance * distance - height * height)), 0);
        }
    }
}
