/// <summary>
/// Clears the track's particles, ends their emission, or does both, as its two flags ask.
/// </summary>
[FXEvent(typeof(FXParticleTrack))]
public sealed class FXResetParticleEvent : FXEvent
{
    /// <summary>Ends the emission; live particles finish.</summary>
    public bool stopParticle = true;

    public bool clearParticle;

    public override void StartEvent()
    {
        if (parentTrack is not FXParticleTrack track)
            return;
        // Removes particles that are already alive, which stopping alone would leave to finish.
        if (clearParticle)
            track.Particles?.Clear();
        if (stopParticle)
            track.StopEmitting();
    }
}
