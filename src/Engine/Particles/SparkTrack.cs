using System.Numerics;

namespace Engine;

/// <summary>Emits particles.</summary>
internal sealed class SparkTrack(EffectJson json, string on) : EffectTrack(json, on)
{
    // Sparks reach full size after a tenth of their lifetime.
    private const float GROWTH = 10;

    public string Shape { get; } = json.Text("sparks")!;

    private readonly int count = json.Int("count", 1);

    /// <summary>The duration of the emission.</summary>
    private readonly float over = json.Seconds("over") ?? 0;

    // Random ranges, as min and max.
    private readonly Vector2 life = json.SecondsRange("life");
    private readonly Vector2 speed = json.Range("speed");
    private readonly Vector2 size = json.Range("size");

    private readonly Vector3 direction = json.Direction("dir");

    /// <summary>The max scatter angle in degrees.</summary>
    private readonly float cone = json.Number("cone", 0);

    /// <summary>The radius of the emitter circle. The direction's z points outwards.</summary>
    private readonly float ring = json.Number("ring", 0);

    /// <summary>The initial offset along the direction.</summary>
    private readonly float ahead = json.Number("out", 0);

    /// <summary>The downward acceleration in m/s².</summary>
    public float Gravity { get; } = json.Number("pull", 0);

    /// <summary>The final fraction of the lifetime, in which sparks shrink.</summary>
    private readonly float fade = json.Number("fade", 0.6f);

    /// <summary>Sparks stay upright instead of aligning with their velocity.</summary>
    private readonly bool isUpright = json.Bool("upright");

    public override float Radius =>
        Position.MaxLength + ring + ahead + speed.Y / Spark.DRAG + MathF.Abs(Gravity) * life.Y * life.Y / 2 + size.Y;

    /// <summary>The number of sparks emitted up to that time of the effect.</summary>
    public int BornBy(float time) =>
        time < At ? 0
        : over <= 0 ? count
        : Math.Min(count, (int)((time - At) / over * count) + 1);

    public float BirthOf(int number) => At + over * number / count;

    public override float LastBirth => BirthOf(count - 1);

    /// <param name="chance">A seed that differs per playback. Within one playback, sparks are distributed evenly.</param>
    public Spark Spawn(int number, Vector3 chance)
    {
        float around = ring > 0 ? MathF.Tau * Fraction(chance.X + number * 0.618034f) : 0;
        var circle = Quaternion.CreateFromAxisAngle(Vector3.UnitY, around);
        var launch = Vector3.Transform(Scatter(Fraction(chance.Y + number * 0.56984f), Fraction(chance.Z + number * 0.754878f)), circle);
        var start = Position.At(BirthOf(number) - At) + Vector3.Transform(new(0, 0, ring), circle) + launch * ahead;
        return new()
        {
            Position = RightHanded.Mirror(start),
            Velocity = RightHanded.Mirror(launch) * Rand.Range(speed.X, speed.Y),
            Size = Rand.Range(size.X, size.Y),
            Lifetime = Rand.Range(life.X, life.Y),
        };
    }

    public override void Draw(PlayedTrack run, float time, EffectPainter painter)
    {
        if (run.Shape is not FlatShape shape)
            return;
        painter.SetTones(run.Tones, 0, 1);
        float push = Push.At(time);
        foreach (ref readonly var spark in run.Effect.Sparks)
        {
            if (spark.Track != run.Number)
                continue;
            float part = spark.Age / spark.Lifetime;
            float grown = MathF.Min(1, MathF.Min(part * GROWTH, (1 - part) / fade));
            painter.SetOrigin(RightHanded.Mirror(spark.Position), 0, push);
            painter.AddSpark(shape, spark.Size * grown, isUpright ? Vector3.Zero : RightHanded.Mirror(spark.Direction));
        }
    }

    /// <summary>Maps two values from 0 to 1 to a direction distributed evenly over the cone.</summary>
    private Vector3 Scatter(float aside, float round)
    {
        if (cone == 0)
            return direction;
        float along = 1 - aside * (1 - MathF.Cos(cone / Angles.DEGREES));
        float away = MathF.Sqrt(1 - along * along);
        var side = Vector3.Normalize(Vector3.Cross(direction, MathF.Abs(direction.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var (sine, cosine) = MathF.SinCos(MathF.Tau * round);
        return direction * along + (side * cosine + Vector3.Cross(direction, side) * sine) * away;
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
