using Brask;
using Engine;

/// <summary>Plays a sound for each particle that is about to die.</summary>
public sealed class ParticleAudio : Component
{
    public AudioEvent? audioEvent;

    /// <summary>Seconds before a particle's end.</summary>
    public float threshold = 1 / 30f;

    protected override void OnFrame()
    {
        if (Get<Particles>() is not { IsPlaying: true } particles)
            return;
        foreach (var spark in particles.Sparks)
            if (spark.TimeLeft <= threshold)
                AudioManager.Instance?.PlayUI(audioEvent, usePoolingIfAvailable: true);
    }
}
