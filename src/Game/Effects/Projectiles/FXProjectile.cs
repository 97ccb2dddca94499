using Engine;

/// <summary>The flight or the impact of a projectile. Its carrier plays and advances it.</summary>
public sealed class FXProjectile : FXBase
{
    /// <summary>Seconds for which it lasts at least. A flight gets its flight time.</summary>
    public float projectileLength = -1;

    /// <summary>For an impact, the object that was hit.</summary>
    public SceneObject? userData { get => field.Live(); private set; }

    internal override SceneObject? Body => userData;

    public void SetTarget(SceneObject? target, SceneObject? data) => (targetEntity, userData) = (target, data);

    public override void SetFXState(FXState state)
    {
        currentState = state;
        switch (state)
        {
            case FXState.IDLE:
                CurrentTime = 0;
                break;
            case FXState.PLAYING:
                (fxLength, CurrentTime) = (projectileLength, 0);
                PlaceInstances();
                break;
            case FXState.WAIT_AFTER_PLAYING:
                StopAllTracks();
                break;
        }
    }

    public override void UpdateState(float dt)
    {
        if (currentState == FXState.PLAYING)
            Advance(dt);
        else if (currentState == FXState.WAIT_AFTER_PLAYING)
            CurrentTime += dt;
    }

    public override bool HasFinished()
    {
        if (CurrentTime < fxLength)
            return false;
        foreach (var track in fxTrackList)
            if (track.IsActive && track is FXAnimationTrack { isAnimPlaying: true } or FXParticleTrack { Particles.IsPlaying: true })
                return false;
        return !HasLiveParticles();
    }

    protected override void OnDestroy()
    {
        SetTarget(null, null);
        base.OnDestroy();
    }
}
