using Brask.Sarvik.UI;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

// Pauses overlap: the quit dialog can open during a boss intro. So each has its reason, and the last one to end resumes.
public sealed partial class CombatGameManager
{
    // The reasons that also freeze animations and effects.
    private PauseReason freezeReasons;
    private float _pauseDuration;
    private bool isNISPausingEnabled;

    public PauseReason PauseReasons { get; private set; }

    /// <summary>The player has paused, so nothing in the battle moves. During a cinematic's pause, effects go on.</summary>
    private bool IsStill => (freezeReasons & ~PauseReason.Cinematic) != PauseReason.None;

    private bool IsPlayingNIS => NISManager is { IsPlayingNIS: true };

    /// <summary>Stops only the simulation; animations and effects go on.</summary>
    public void HoldSim(PauseReason reason) => SetPauseReasons(PauseReasons | reason);

    public void ReleaseSim(PauseReason reason) => SetPauseReasons(PauseReasons & ~reason);

    /// <summary>Stops the simulation, the actors' animations and all effects.</summary>
    public void PauseSim(PauseReason reason = PauseReason.Menu)
    {
        if (SnapshotManager == null || isCleanedUp)
            return;
        HoldSim(reason);
        CombatHudManager.Instance?.HudController?.SkillController.CallOffAim();
        if (freezeReasons == PauseReason.None)
        {
            ActorManager.PauseAnimations(true);
            FXManager.Instance.Pause();
        }
        SetFreezeReasons(freezeReasons | reason);
    }

    public void ResumeSim(PauseReason reason = PauseReason.Menu)
    {
        if (!PauseReasons.HasFlag(reason) || isCleanedUp)
            return;
        ReleaseSim(reason);
        bool wasLast = freezeReasons == reason;
        SetFreezeReasons(freezeReasons & ~reason);
        if (wasLast)
        {
            ActorManager.PauseAnimations(false);
            FXManager.Instance.Resume();
        }
        if (PauseReasons == PauseReason.None)
            GameTickManager.Instance?.StartTicking();
    }

    /// <summary>Allows or forbids cinematics to pause the battle.</summary>
    public void EnableNISPausing(bool enable) => isNISPausingEnabled = enable;

    public void PauseSimFromNIS(bool pause)
    {
        // A cinematic's pause must end even if pausing was forbidden while it played.
        if (!pause)
            ResumeSim(PauseReason.Cinematic);
        else if (isNISPausingEnabled)
            PauseSim(PauseReason.Cinematic);
    }

    public void OnQuitOpened()
    {
        if (!IsPlayingNIS)
            PauseSim(PauseReason.QuitDialog);
        PauseCinematicsAndSound(true);
    }

    public void OnQuitClosed()
    {
        ResumeSim(PauseReason.QuitDialog);
        PauseCinematicsAndSound(false);
    }

    private void PauseCinematicsAndSound(bool pause)
    {
        NISManager?.Pause(pause);
        SarvikTimelineManager.Instance?.SetPause(pause);
        AudioManager.Instance?.ToggleMute(pause);
    }

    private void SetFreezeReasons(PauseReason reasons)
    {
        bool wasStill = IsStill;
        freezeReasons = reasons;
        if (IsStill == wasStill)
            return;
        ActorManager.IsStill = IsStill;
        FXManager.Instance.Freeze(IsStill);
    }

    private void SetPauseReasons(PauseReason reasons)
    {
        PauseReasons = reasons;
        simManager?.SetPause(reasons != PauseReason.None);
    }

    private void StartTimedPause(int milliseconds)
    {
        _pauseDuration = milliseconds / 1000f;
        HoldSim(PauseReason.Timed);
    }

    private void UpdateTimedPause()
    {
        if ((PauseReasons & PauseReason.Timed) == 0)
            return;
        _pauseDuration -= Clock.Delta;
        if (_pauseDuration <= 0)
            ResumeSim(PauseReason.Timed);
    }

    private void StartDialogue(string? dialogueId)
    {
        if (!string.IsNullOrEmpty(dialogueId))
        {
            HoldSim(PauseReason.Dialogue);
            DialogManager.PlayDialogue(dialogueId, () => ReleaseSim(PauseReason.Dialogue), loadEmptyScene: false);
        }
        foreach (var actor in ActorManager.GetAllActors())
        {
            if (actor.Agent?.Registers.Active == true)
                actor.AnimControl?.ClearState();
        }
    }

    private IEnumerator<Wait> DisableBackButtonDuringTransit()
    {
        EnableBackButton(false);
        yield return Wait.Until(() => !DungeonManager.InTransition);
        if (GameState != GameStates.ENDING)
            EnableBackButton(true);
    }

    private static void EnableBackButton(bool enable) => WindowsManager.Instance?.BackButtonEnabled = enable;
}
