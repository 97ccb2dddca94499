using Engine;

/// <summary>Starts the track's particle system, unless it is still playing.</summary>
[FXEvent(typeof(FXParticleTrack))]
public sealed class FXSpawnParticleEvent : FXEvent
{
    private bool isActive;

    private Particles? Particles => (parentTrack as FXParticleTrack)?.Particles;

    public override void Initialize() => isActive = false;

    public override void StartEvent()
    {
        if (Particles is not { IsPlaying: false } particles || (isActive && Effect is FX))
            return;
        // Placed first: the sounds at the effect's start are panned by its position.
        particles.Get<FXTransform>()?.CheckLock();
        particles.Emits = true;
        particles.Play();
        isActive = true;
    }

    public override void ResetEvent()
    {
        isActive = false;
        if (Particles is not { } particles)
            return;
        particles.Get<FXTransform>()?.Clear();
        particles.Emits = false;
        particles.Stop();
    }
}
