using System.Numerics;

namespace Engine;

/// <summary>Interpolation helpers.</summary>
public static class Ease
{
    /// <summary>Interpolates linearly, clamping <paramref name="part"/> to 0..1.</summary>
    public static float Lerp(float from, float to, float part) => from + (to - from) * Math.Clamp(part, 0, 1);

    public static Vector2 Lerp(Vector2 from, Vector2 to, float part) => Vector2.Lerp(from, to, Math.Clamp(part, 0, 1));

    public static Vector3 Lerp(Vector3 from, Vector3 to, float part) => Vector3.Lerp(from, to, Math.Clamp(part, 0, 1));

    /// <summary>Interpolates along the shortest arc, clamping <paramref name="part"/> to 0..1.</summary>
    public static Quaternion Slerp(Quaternion from, Quaternion to, float part) =>
        Quaternion.Slerp(from, to, Math.Clamp(part, 0, 1));

    /// <summary>Moves by at most one step, without overshooting.</summary>
    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.CopySign(step, to - from);

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= step ? to : from + (to - from) * (step / distance);
    }

    /// <summary>Follows the target like a critically damped spring.</summary>
    /// <param name="velocity">State that the caller keeps between calls.</param>
    /// <param name="seconds">Roughly how long it needs to arrive.</param>
    /// <param name="delta">The time since the last call.</param>
    public static float Smooth(float value, float target, ref float velocity, float seconds, float delta)
    {
        float pull = 2 / MathF.Max(seconds, 0.0001f);
        float decay = MathF.Exp(-pull * delta);
        float gap = value - target;
        float push = (velocity + pull * gap) * delta;
        velocity = (velocity - pull * push) * decay;
        return target + (gap + push) * decay;
    }

    /// <inheritdoc cref="Smooth(float, float, ref float, float, float)"/>
    public static Vector3 Smooth(Vector3 value, Vector3 target, ref Vector3 velocity, float seconds, float delta)
    {
        float pull = 2 / MathF.Max(seconds, 0.0001f);
        float decay = MathF.Exp(-pull * delta);
        var gap = value - target;
        var push = (velocity + pull * gap) * delta;
        velocity = (velocity - pull * push) * decay;
        return target + (gap + push) * decay;
    }
}
