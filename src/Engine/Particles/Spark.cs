using System.Numerics;

namespace Engine;

/// <summary>One particle. Its position and size may be modified while it lives.</summary>
public struct Spark
{
    /// <summary>The drag coefficient per second.</summary>
    internal const float DRAG = 4;

    /// <summary>In the space of the <see cref="Particles"/>.</summary>
    public Vector3 Position;

    public float Size;

    /// <summary>Seconds since its birth.</summary>
    public float Age { get; internal set; }

    /// <summary>Its total lifetime in seconds.</summary>
    public float Lifetime { get; internal set; }

    /// <summary>Seconds until it is gone.</summary>
    public readonly float TimeLeft => Lifetime - Age;

    /// <summary>The remaining launch velocity.</summary>
    internal Vector3 Velocity;

    /// <summary>The falling speed.</summary>
    internal float Fall;

    /// <summary>The index of its track.</summary>
    internal int Track;

    internal readonly Vector3 Direction => Velocity with { Y = Velocity.Y - Fall };

    /// <summary>Integrates analytically, so the result doesn't depend on the step size.</summary>
    internal void Advance(float seconds, float pull)
    {
        float slowed = MathF.Exp(-DRAG * seconds);
        var step = Velocity * ((1 - slowed) / DRAG);
        step.Y -= Fall * seconds + pull * seconds * seconds / 2;
        Velocity *= slowed;
        Fall += pull * seconds;
        Age += seconds;
        Position += step;
    }
}
