using Brask;
using Engine;

/// <summary>A general effect, also called an EC. When it ends it returns to the pool or destroys itself.</summary>
public class FX : FXBase
{
    /// <summary>Seconds. When negative, it lasts as long as the effect files that its particle tracks name.</summary>
    public float length = -1;

    /// <summary>A looping effect repeats its tracks until this is switched off.</summary>
    public bool loop = true;

    private bool authoredLoop;

    public Clip? targetAnim { get; set; }

    public float previewTime { get; set; }

    /// <summary>True after the step that found the effect finished.</summary>
    public bool FinishedThisFrame { get; private set; }

    /// <summary>Its key in the manager's active effects.</summary>
    internal string? ActiveKey { get; set; }

    /// <summary>A carrier object that is destroyed when the effect ends.</summary>
    internal SceneObject? OwnedProxy { get; set; }

    /// <summary>Counts how often the pool has handed it out.</summary>
    internal int LeaseNumber { get; private set; }

    public override void Play(SceneObject? listener = null)
    {
        FinishedThisFrame = false;
        base.Play(listener);
    }

    public override void Stop()
    {
        base.Stop();
        SetFXState(FXState.WAIT_AFTER_PLAYING);
    }

    public override void UpdateState(float dt)
    {
        FinishedThisFrame = Destroyed;
        base.UpdateState(dt);
    }

    public override void SetFXState(FXState state)
    {
        currentState = state;
        switch (state)
        {
            case FXState.IDLE:
                previewTime = CurrentTime = 0;
                fxLength = GetLength();
                break;
            case FXState.PLAYING:
                CurrentTime = 0;
                PlaceInstances();
                break;
            case FXState.WAIT_AFTER_PLAYING when !loop:
                StopAllTracks();
                break;
        }
    }

    public override bool HasFinished()
    {
        if (!Object.ActiveInTree || !HasLiveParticles())
            return true;
        if (targetEntity != null)
            return false;
        loop = false;
        return true;
    }

    public override void FireHitEvent() => listener?.Send("OnFXHitEvent", new FXEventPayload(FXEventType.HIT));

    public override void DestroyAssets()
    {
        FXManager.Existing?.ClearActiveFXReference(this);
        DestroyAssetsOnly();
    }

    public void DestroyAssetsOnly() => base.DestroyAssets();

    /// <summary>Compensates for a target that is scaled by that factor.</summary>
    public void SetScale(float scale)
    {
        foreach (var track in fxTrackList)
            if (track.PrefabInstance != null)
                track.transformInfo.scale /= scale;
    }

    /// <summary>Ends the effect, unless it has since gone back to the pool and been handed to someone else.</summary>
    internal void StopLease(int lease)
    {
        if (Destroyed || lease != LeaseNumber)
            return;
        loop = false;
        Stop();
    }

    internal override void ResetForReuse()
    {
        LeaseNumber++;
        base.ResetForReuse();
        loop = authoredLoop;
        FinishedThisFrame = false;
        Get<FXHitTargetsListener>()?.Clear();
    }

    protected override void OnCreate() => (fxLength, authoredLoop) = (GetLength(), loop);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        DestroyProxy();
    }

    protected override void UpdatePlaying(float dt)
    {
        Advance(dt);
        if (CurrentTime >= fxLength)
            SetFXState(FXState.WAIT_AFTER_PLAYING);
    }

    protected override void UpdateWaiting(float dt)
    {
        FinishedThisFrame = HasFinished();
        if (FinishedThisFrame)
        {
            SendEnd();
            if (!loop && BraskBootParams.HasAppLaunched)
            {
                Dispose();
                return;
            }
        }
        Advance(dt);
        if (loop && CurrentTime >= fxLength)
            CurrentTime = Math.Clamp(CurrentTime - fxLength, 0, Math.Max(0, fxLength));
    }

    private float GetLength()
    {
        if (length >= 0)
            return length;
        float longest = length;
        foreach (var track in fxTrackList)
            if (track is FXParticleTrack particles)
                longest = Math.Max(longest, particles.EffectEnd);
        return longest;
    }

    private void Dispose()
    {
        DestroyProxy();
        if (!isPooled || FXPoolManager.Instance is not { } pool)
        {
            Object.Destroy();
            return;
        }
        ClearInstances();
        FXManager.Existing?.OnReleased(this);
        pool.Release(Object, Name);
    }

    private void DestroyProxy()
    {
        OwnedProxy.Live()?.Destroy();
        OwnedProxy = null;
    }
}
