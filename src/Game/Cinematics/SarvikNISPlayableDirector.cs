/*
 * Pauses the simulation, hides the HUD and switches the heroes' foot blobs when the timeline
 * plays, and on its finish resumes and shows what the flags ask for. It listens to the
 * ExecutorPlayableDirector on the same object. OnStart finds the end of an intro and preloads
 * moves and effects; OnFrame then raises Clock.Scale as that end nears. The clock is shared, so
 * RestoreTimeScale puts it back on finish or disable, but only if this component changed it.
 */
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Timeline;
using Brask.Sarvik;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>What a cinematic does to the battle when it starts and ends. An intro also speeds up toward its end.</summary>
public sealed class SarvikNISPlayableDirector : Component
{
    /// <summary>The seconds before the finish event in which an intro speeds up.</summary>
    public const float EndTimeLerp = 2;

    public const float DefaultTimeScale = 1;
    public const float MoveTimeScale = 1.3f;

    /// <summary>Freezes the simulation, animations and effects.</summary>
    public bool pauseSim;

    /// <summary>
    /// Separate from pauseSim, so a cinematic can leave the simulation paused, or resume one that
    /// something else paused.
    /// </summary>
    public bool resumeSimOnFinish;
    public bool hideHUD;
    public bool showHUDOnFinish;
    public bool dontPlayLeaderVictory;
    public bool dontModifyLights;
    public bool dontSpeedUp;
    public bool destroyOnExit;

    /// <summary>The screen fades out this many seconds before a victory cinematic ends.</summary>
    public float screenFadeOnExitTime;

    private Director director = null!;
    private float endTime;
    private bool isSpeedUpEnabled;
    private bool hasChangedTimeScale;

    protected override void OnCreate()
    {
        var events = GetOrAdd<ExecutorPlayableDirector>();
        director = events.Director;
        events.OnPlay += OnTimelinePlay;
        events.OnFinish += OnTimelineFinish;
    }

    protected override void OnStart()
    {
        var tracks = director.Sequence?.Tracks ?? [];
        isSpeedUpEnabled = !dontSpeedUp && Get<SimNISExecutableData>()?.trigger == SimNISExecutableData.TriggerType.Intro;
        if (tracks.Find(static track => track is TimelineEventTrack) is { } events)
            FindEndTime(events);
        foreach (var clip in tracks.SelectMany(track => track.Clips))
            Preload(ExecutorClipBehaviour.FindTemplate(clip)?.GetData());
    }

    protected override void OnFrame()
    {
        if (!isSpeedUpEnabled || director.State != DirectorState.Playing)
            return;
        // With endTime 10 the fraction is 0 at 8 seconds, 0.5 at 9 and 1 at 10, which takes the
        // scale from 1 to 1.3.
        Clock.Scale = Ease.Lerp(DefaultTimeScale, MoveTimeScale, (director.Time - endTime + EndTimeLerp) / EndTimeLerp);
        hasChangedTimeScale = true;
    }

    /// <summary>
    /// Covers a cinematic that is disabled before its finish event.
    /// </summary>
    protected override void OnDisable() => RestoreTimeScale();

    private static void Preload(ExecutableData? data)
    {
        if (data is MoveExecutorData { HasPlayableData: true } move)
            FXManager.Instance.PreloadMove(move.moveName);
        else if (data is ECExecutorData { HasPlayableData: true } effect)
            FXManager.Instance.PreloadFX(effect.ecName);
    }

    private static void SetActorHeightMode(FootBlob.HeightMode mode)
    {
        foreach (var actor in CombatActorManager.Instance?.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM) ?? [])
            actor.GetInChildren<FootBlob>()?.SetHeightMode(mode);
    }

    private void FindEndTime(SequenceTrack events)
    {
        foreach (var clip in events.Clips)
        {
            if (clip.Content is TimelineEventClip { template: { eventType: TimelineEventBehaviour.EventType.Finish } finish })
            {
                // The first finish event counts. If its clip runs from 9 to 10, the end is 10 when
                // the event is raised at the clip's end, and 9 otherwise.
                endTime = finish.raiseClipTime == TimelineEventBehaviour.RaiseEventClipTime.End ? clip.End : clip.Start;
                return;
            }
        }
        // Without a finish event on the track there is no moment to speed up toward.
        isSpeedUpEnabled = false;
    }

    private void OnTimelinePlay()
    {
        if (pauseSim)
            CombatGameManager.Instance?.PauseSimFromNIS(true);
        if (hideHUD)
            CombatHudManager.Instance?.SetHudVisibilityFromNis(false);
        SetActorHeightMode(FootBlob.HeightMode.Relative);
    }

    private void OnTimelineFinish()
    {
        // Switched off before the scale is restored, so that a later frame doesn't raise it again.
        isSpeedUpEnabled = false;
        RestoreTimeScale();
        if (resumeSimOnFinish)
            CombatGameManager.Instance?.PauseSimFromNIS(false);
        if (showHUDOnFinish)
            CombatHudManager.Instance?.SetHudVisibilityFromNis(true);
        SetActorHeightMode(FootBlob.HeightMode.Fixed);
        if (destroyOnExit)
            Object.Destroy();
    }

    private void RestoreTimeScale()
    {
        if (hasChangedTimeScale)
            Clock.Scale = DefaultTimeScale;
        // A second call, as from OnDisable after the finish, then leaves the clock to whoever has
        // set it since.
        hasChangedTimeScale = false;
    }
}
