using System.Numerics;

namespace Engine;

/// <summary>One of the small things that an effect throws out. Its position and size may be changed while it lives.</summary>
public struct Spark
{
    /// <summary>The air takes this part of its speed each second.</summary>
    internal const float DRAG = 4;

    /// <summary>In the space of the <see cref="Particles"/>.</summary>
    public Vector3 Position;

    public float Size;

    /// <summary>Seconds since its birth.</summary>
    public float Age { get; internal set; }

    /// <summary>How old it gets.</summary>
    public float Lifetime { get; internal set; }

    /// <summary>Seconds until it is gone.</summary>
    public readonly float TimeLeft => Lifetime - Age;

    /// <summary>What is left of the throw.</summary>
    internal Vector3 Velocity;

    /// <summary>How fast it falls.</summary>
    internal float Fall;

    /// <summary>The number of its track.</summary>
    internal int Track;

    internal readonly Vector3 Direction => Velocity with { Y = Velocity.Y - Fall };

    /// <summary>Flies on, exactly as far in one long step as in many short ones.</summary>
    /// <param name="home">Where it will be at its end.</param>
    internal void Advance(float seconds, float pull, Vector3? home)
    {
        float slowed = MathF.Exp(-DRAG * seconds);
        var step = Velocity * ((1 - slowed) / DRAG);
        step.Y -= Fall * seconds + pull * seconds * seconds / 2;
        Velocity *= slowed;
        Fall += pull * seconds;
        float before = Homing;
        Age += seconds;
        if (home is not { } end || before >= 1)
        {
            Position += step;
            return;
        }
        float rest = 1 - Homing;
        Position = end + (Position - end) * (rest / (1 - before)) + step * rest;
    }

    /// <summary>How far it has given up its own way for the one home.</summary>
    private readonly float Homing => Math.Clamp(Age / Lifetime, 0, 1) is var part ? part * part * part : 0;
}
