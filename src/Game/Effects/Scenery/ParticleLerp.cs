/*
 * Notes where each live particle is when LerpTo is called, then moves it a little further towards
 * the target each frame, by the share of targetTime that has passed. The routine ends when the
 * system has no live particles left.
 */
using System.Numerics;
using Engine;

/// <summary>Pulls the live particles to a point in the system's own space.</summary>
public sealed class ParticleLerp : Component
{
    /// <summary>Seconds until they arrive.</summary>
    public float targetTime = 1;

    private float currentTime;

    public void LerpTo(Vector3 position)
    {
        // The positions are copied because Pull overwrites them; each frame must interpolate from
        // the fixed start, not from the last result.
        if (Get<Particles>() is { } particles)
            Run(Pull(particles, [.. particles.Sparks.ToArray().Select(static spark => spark.Position)], position));
    }

    private IEnumerator<Wait> Pull(Particles particles, Vector3[] sources, Vector3 target)
    {
        while (particles.Sparks.Length > 0)
        {
            // The number of live particles can change between frames, so the shorter length bounds
            // the loop.
            for (int i = 0; i < Math.Min(sources.Length, particles.Sparks.Length); i++)
                particles.Sparks[i].Position = Ease.Lerp(sources[i], target, targetTime > 0 ? currentTime / targetTime : 1);
            currentTime += Clock.Delta;
            yield return Wait.Frame;
        }
    }
}
