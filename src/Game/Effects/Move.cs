using Brask;
using Engine;

/// <summary>The effect of one attack or skill. It knows its hit targets, and whoever plays it advances it.</summary>
public sealed class Move : FXBase
{
    /// <summary>The attacker's animation. Its length is the move's length.</summary>
    public Clip? targetAnim;

    private FXTimelineTrack? _timeLine;
    private int _projectilesInFlight;

    /// <summary>The hit targets in hit order.</summary>
    public List<FXHitData> targetList { get; } = [];

    /// <summary>Stands in for missing targets: a point on the ground, for example.</summary>
    public FXHitData? proxyTarget { get; set; }

    public int currentHitEventIndex { get; private set; }

    public FXCustomInfo? CustomInfo { get; private set; }

    public bool HasProxyTarget => proxyTarget?.target.Live() != null;

    public override float fxPlayDuration => _timeLine?.Duration ?? fxLength;

    internal override Clip? TimingClip => targetAnim;

    public void SetCustomInfo(FXCustomInfo? info) => CustomInfo = info;

    public void SetTargets(IEnumerable<FXHitData>? targets)
    {
        targetList.Clear();
        targetList.AddRange(targets ?? []);
    }

    /// <summary>The target at that index, or the proxy when the move has no targets at all.</summary>
    public SceneObject? GetTargetSingle(int index)
    {
        if (!BraskBootParams.HasAppLaunched)
            return null;
        var hit = targetList.Count == 0 ? proxyTarget : targetList.ElementAtOrDefault(index);
        return hit?.target.Live();
    }

    public override void Play(SceneObject? source = null)
    {
        currentHitEventIndex = 0;
        if (targetList.Count == 0 && !HasProxyTarget)
            fxTrackList.RemoveAll(static track => track is FXProjectileTrack);
        base.Play(source);
    }

    /// <param name="delay">Seconds, counted as frames of 1/30 s.</param>
    public void Play(float delay) => Run(PlayAfterFrames((int)(delay * FXEvent.FRAME_RATE)));

    public override void InitializeAssets(int group = 0, object? arg = null)
    {
        base.InitializeAssets(group, arg);
        _timeLine = Get<FXTimelineTrack>();
    }

    public override void SetFXState(FXState state)
    {
        currentState = state;
        switch (state)
        {
            case FXState.IDLE:
                (CurrentTime, fxLength) = (0, targetAnim?.Length ?? 0);
                break;
            case FXState.PLAYING:
                CurrentTime = 0;
                PlaceInstances();
                break;
            case FXState.WAIT_AFTER_PLAYING:
                StopAllTracks();
                break;
        }
    }

    public override void UpdateState(float dt)
    {
        if (!BraskBootParams.HasAppLaunched)
            FXPreviewBase.Sample(targetAnim, targetEntity, CurrentTime);
        if (currentState != FXState.IDLE)
            base.UpdateState(dt);
    }

    public override bool HasFinished() => _projectilesInFlight == 0 && !HasLiveParticles();

    /// <summary>The n-th hit event reports the n-th target; further ones report the proxy.</summary>
    public override void FireHitEvent()
    {
        if ((targetList.ElementAtOrDefault(currentHitEventIndex) ?? (HasProxyTarget ? proxyTarget : null)) is { } hit)
            listener?.Send("OnFXHitEvent", new FXEventPayload(this, FXEventType.HIT, hit));
        currentHitEventIndex++;
    }

    public void ProjectileCreated() => _projectilesInFlight++;

    public void ProjectileDestroyed(bool hitAllTargets)
    {
        _projectilesInFlight = Math.Max(0, _projectilesInFlight - 1);
        for (int left = hitAllTargets ? targetList.Count : 1; left > 0; left--)
            listener?.Send("OnFXProjectileDestroyed");
    }

    protected override void OnDestroy()
    {
        CustomInfo = null;
        targetList.Clear();
        targetAnim = null;
        base.OnDestroy();
    }

    private IEnumerator<Wait> PlayAfterFrames(int frames)
    {
        for (int frame = 0; frame < frames; frame++)
            yield return Wait.Frame;
        Play();
    }
}
