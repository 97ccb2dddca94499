using Brask;
using Brask.Gameplay.Combat;
using Engine;

/// <summary>
/// A visual effect: tracks of timed events on one object. Whoever owns it advances it with <see cref="UpdateState"/>.
/// </summary>
public partial class FXBase : Component
{
    private static readonly FXEventPayload endPayload = new(FXEventType.END);

    /// <summary>The colour set of its particles; by default the affinity of the character that it plays on.</summary>
    public string? Tones;

    [Stored] public bool KeepAliveAfterFinish { get; set; }

    /// <summary>True when the effect manager advances it, false when its owner does.</summary>
    public bool useStandardUpdate { get; set; } = true;

    /// <summary>Receives each instance that a prop track creates.</summary>
    public Action<SceneObject>? FXPropCreatedCallback { get; set; }

    /// <summary>Rewrites the id of each child effect before it is spawned.</summary>
    public Func<string, string>? FXECStart { get; set; }

    /// <summary>The object that the effect plays on.</summary>
    public SceneObject? targetEntity { get => field.Live(); set; }

    /// <summary>Receives the effect's messages.</summary>
    public SceneObject? listener { get => field.Live(); set; }

    public bool isPooled { get; set; }

    public bool skipTimeline { get; set; }

    /// <summary>Lighting tracks use their front-end values, which are meant for menus.</summary>
    public bool useFEBase { get; set; }

    public bool previewFE { get; set; }

    public bool requiredAutoVisiblity { get; set; }

    public FXState currentState { get; protected set; }

    /// <summary>The play length in seconds; negative when there is none.</summary>
    public float fxLength { get; set; } = -1;

    public float timeScale { get; private set; } = 1;

    public float CurrentTime { get; set; }

    public bool IsPreview { get; private set; }

    /// <summary>The index of the target that the next spawn event uses.</summary>
    public int ProjectileIndex { get; private set; }

    public string Name => field ??= Object.Name;

    public virtual float fxPlayDuration => fxLength;

    /// <summary>The character whose size its particles take and whose body they tint.</summary>
    internal virtual SceneObject? Body => targetEntity;

    /// <summary>The animation whose events may time its tracks.</summary>
    internal virtual Clip? TimingClip => null;

    /// <summary>The tones of the effect that spawned it.</summary>
    internal string? InheritedTones { get; set; }

    internal string? FindTones() => Tones ?? InheritedTones ?? targetEntity?.GetInChildren<Model>()?.Tones;

    public virtual void Play(SceneObject? listener = null)
    {
        ProjectileIndex = 0;
        foreach (var track in fxTrackList)
            track.Rewind();
        SetFXState(FXState.IDLE);
        SetFXState(FXState.PLAYING);
        this.listener = listener;
    }

    public virtual void UpdateState(float dt)
    {
        if (Destroyed)
            return;
        switch (currentState)
        {
            case FXState.IDLE:
                UpdateIdle(dt);
                break;
            case FXState.PLAYING:
                UpdatePlaying(dt);
                break;
            case FXState.WAIT_AFTER_PLAYING:
                UpdateWaiting(dt);
                break;
        }
    }

    public virtual void SetFXState(FXState state)
    {
    }

    public virtual bool HasFinished() => true;

    public virtual void FireHitEvent()
    {
    }

    public void EmitEvent(string name, object? value) => listener?.Send(name, new FXEventPayload(FXEventType.CUSTOM, value));

    public void RegisterListener(SceneObject? obj) => listener = obj;

    public void AdvanceProjectileIndex() => ProjectileIndex++;

    public void EnablePreview(bool enable) => IsPreview = enable;

    /// <summary>Changes the speed of the whole game, but never ends a pause.</summary>
    public void SetTimeScale(float ts)
    {
        timeScale = ts;
        if (!BraskBootParams.HasAppLaunched)
            return;
        // A battle keeps its pause in a slot of its own, so the value can wait there until the pause ends.
        if (CombatGameManager.Instance is { } battle)
            battle.SetTimeScale(ts);
        else if (Clock.Scale != 0)
            Clock.Scale = ts;
    }

    /// <summary>Forgets what the previous user of a pooled effect has set.</summary>
    internal virtual void ResetForReuse()
    {
        useStandardUpdate = true;
        skipTimeline = useFEBase = previewFE = IsPreview = false;
        FXPropCreatedCallback = null;
        FXECStart = null;
        InheritedTones = null;
        listener = null;
        ProjectileIndex = 0;
        SetFXState(FXState.IDLE);
    }

    protected override void OnDestroy()
    {
        DestroyAssets();
        listener = null;
    }

    protected virtual void UpdatePlaying(float dt)
    {
        foreach (var track in fxTrackList)
            if (!(skipTimeline && track is FXTimelineTrack))
                track.UpdateTrack(CurrentTime);
        CurrentTime += dt;
        if (CurrentTime >= fxPlayDuration && BraskBootParams.HasAppLaunched)
            SetFXState(FXState.WAIT_AFTER_PLAYING);
    }

    protected virtual void UpdateWaiting(float dt)
    {
        if (HasFinished())
        {
            SendEnd();
            if (BraskBootParams.HasAppLaunched && !KeepAliveAfterFinish)
            {
                Object.Destroy();
                return;
            }
        }
        Advance(dt);
    }

    /// <summary>Updates the tracks at the current time, then moves the clock on.</summary>
    protected void Advance(float dt)
    {
        UpdateTrack(CurrentTime);
        CurrentTime += dt;
    }

    protected void SendEnd() => listener?.Send("OnFXEvent", endPayload);

    private void UpdateIdle(float dt)
    {
        foreach (var track in fxTrackList)
            if (IsPreview || track is FXEnvironmentLightingTrack)
                track.UpdateTrack(CurrentTime);
        if (IsPreview)
            CurrentTime += dt;
    }
}
