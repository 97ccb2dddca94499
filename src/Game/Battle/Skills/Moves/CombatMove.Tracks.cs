using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Which tracks of a move may play for this unit: only important units take the camera, slow time or draw trails.
public sealed partial record CombatMove
{
    private const string TrailPrefix = "fx_p_trail";
    private const int LastCameraPriority = 11;

    private CameraTrack? cameraTrack;
    private Director? director;
    private bool isLastCameraPrioritized;

    /// <summary>A step of the combo that shows neither its weapon's trail nor its projectile yet.</summary>
    public bool IsWindingUp => IsCombo && animator?.IsIn(AnimState) == true && ActiveMove is { } move && move.fxTrackList.Exists(track =>
        track is FXProjectileTrack or FXParticleTrack { isTrail: true } && track.eventList.TrueForAll(e => e.TriggerTime > move.CurrentTime));

    public void PrepareTracks()
    {
        if (ActiveMove is not { } move || actor?.MercReg is not { } unit)
            return;
        bool isPlayerUnit = unit.Team == SimAgentController.PLAYER_TEAM;
        bool camerasAllowed = isPlayerUnit ? unit.AIType is AITypes.LEADER or AITypes.ALLY_SUPPORT : !isSkill;
        isLastCameraPrioritized = unit.AIType == AITypes.BOSS && isDeathSkill && CurrentBattle.Manager is { HasMatchEnded: true };

        foreach (var track in move.fxTrackList)
        {
            if (track is FXTimelineTrack timeline)
                PrepareCinematic(timeline, camerasAllowed);
            else if (track is FXTimeTrack)
                track.IsActive = track.eventList.Count == 0 && MayStopTime(unit);
            else if (track is FXParticleTrack particles && IsTrail(particles))
                track.IsActive = isSkill || isPlayerUnit || unit.RangeType == RangeTypes.RANGED || unit.IsBossLike();
        }
    }

    /// <summary>Only what hits somebody stops the time, and not before.</summary>
    public void OnHitShown()
    {
        if (ActiveMove is not { } move || actor?.MercReg is not { } unit || !MayStopTime(unit))
            return;
        foreach (var track in move.fxTrackList)
            if (track is FXTimeTrack)
                track.IsActive = true;
    }

    private static bool MayStopTime(SimMercAgentRegisters unit) => unit.AIType == AITypes.LEADER || unit.IsBossLike();

    /// <summary>An attack that is broken off must not still swing, shoot or stop the time.</summary>
    private static void DropRest(Move move)
    {
        foreach (var track in move.fxTrackList)
            if (track is FXParticleTrack or FXProjectileTrack or FXTimeTrack { eventList.Count: > 0 }
                && !track.eventList.Exists(static e => e.hasPlayedEvent))
                track.IsActive = false;
    }

    private static bool IsTrail(FXParticleTrack track) =>
        track.isTrail || track.SrcPrefab?.Name.StartsWith(TrailPrefix, StringComparison.Ordinal) == true;

    /// <summary>Keeps the last shot of a boss's death on screen when the match ends while it plays.</summary>
    public void SetupBossDeathMatchEnd()
    {
        if (isLastCameraPrioritized || ActiveMove is not { } move || move.HasFinished() || director.Live() is not { } playing)
            return;
        if (cameraTrack?.Clips.LastOrDefault()?.Content is CameraShot shot)
            playing.GetReference<VirtualCamera>(shot.Camera)?.Priority = LastCameraPriority;
    }

    private void PrepareCinematic(FXTimelineTrack timeline, bool camerasAllowed)
    {
        if (timeline.Director == null)
            return;
        timeline.SetCameraTargets();
        timeline.IsLastCameraPrioritized = isLastCameraPrioritized;
        director = timeline.Director;
        cameraTrack = director.Sequence?.Tracks.OfType<CameraTrack>().FirstOrDefault();
        if (cameraTrack != null)
            timeline.IsActive = camerasAllowed;
    }
}
