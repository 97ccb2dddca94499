using System.Numerics;

namespace Engine;

/// <summary>Many small shapes that are thrown out and live on their own.</summary>
internal sealed class SparkTrack(EffectJson words, string on) : EffectTrack(words, on)
{
    // They have grown up after a tenth of their life.
    private const float GROWTH = 10;

    public string Shape { get; } = words.Text("sparks")!;

    private readonly int count = words.Int("count", 1);

    /// <summary>They are born one after another during this time.</summary>
    private readonly float over = words.Seconds("over") ?? 0;

    // Each from the least to the most.
    private readonly Vector2 life = words.SecondsRange("life");
    private readonly Vector2 speed = words.Range("speed");
    private readonly Vector2 size = words.Range("size");

    private readonly Vector3 direction = words.Direction("dir");

    /// <summary>By how many degrees the direction is scattered at most.</summary>
    private readonly float cone = words.Number("cone", 0);

    /// <summary>They start on a circle of this radius, and the direction's z leads outwards.</summary>
    private readonly float ring = words.Number("ring", 0);

    /// <summary>How far ahead they are born.</summary>
    private readonly float ahead = words.Number("out", 0);

    /// <summary>How fast they fall, in metres a second each second.</summary>
    public float Gravity { get; } = words.Number("pull", 0);

    /// <summary>The last part of their life, in which they shrink.</summary>
    private readonly float fade = words.Number("fade", 0.6f);

    /// <summary>They don't point along their way.</summary>
    private readonly bool isUpright = words.Bool("upright");

    /// <summary>They end at the <see cref="Particles.Home"/>.</summary>
    public bool GoesHome { get; } = words.Text("home") is not null;

    public override float Radius =>
        Position.MaxLength + ring + ahead + speed.Y / Spark.DRAG + MathF.Abs(Gravity) * life.Y * life.Y / 2 + size.Y;

    /// <summary>How many were born by then, in seconds of the effect.</summary>
    public int BornBy(float time) =>
        time < At ? 0
        : over <= 0 ? count
        : Math.Min(count, (int)((time - At) / over * count) + 1);

    public float BirthOf(int number) => At + over * number / count;

    public override float LastBirth => BirthOf(count - 1);

    /// <param name="chance">Differs each time that the effect is played. Sparks of one play spread evenly.</param>
    public Spark Spawn(int number, Vector3 chance)
    {
        float around = ring > 0 ? MathF.Tau * Fraction(chance.X + number * 0.618034f) : 0;
        var circle = Quaternion.CreateFromAxisAngle(Vector3.UnitY, around);
        var way = Vector3.Transform(Scatter(Fraction(chance.Y + number * 0.56984f), Fraction(chance.Z + number * 0.754878f)), circle);
        var start = Position.At(BirthOf(number) - At) + Vector3.Transform(new(0, 0, ring), circle) + way * ahead;
        return new()
        {
            Position = RightHanded.Mirror(start),
            Velocity = RightHanded.Mirror(way) * Rand.Range(speed.X, speed.Y),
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

    /// <summary>The direction, turned aside; both parts run from 0 to 1 and are spread evenly over the cone.</summary>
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
