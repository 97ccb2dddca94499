/*
 * Turns the player's actions into commands stamped with a simulation tick and queues them through
 * the simulation manager. Auto control is held twice: as the AutoControl state and as three flags
 * that the simulation receives. SetAutoControls derives the flags from the state but sends
 * nothing, so SendAutoMoveCommand or UpdateSimAutoControls must follow before the simulation
 * notices.
 */
using Brask.Simulation;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

// The player's commands and the party's auto control.
public sealed partial class CombatGameManager
{
    private const int SOFT_PAUSE_ALL = 1, SOFT_PAUSE_PARTY = 2;

    /// <summary>
    /// Each flag is 1 for automatic and 0 for manual, and goes into the command as it is.
    /// </summary>
    private int _autoMove;
    private int _autoAttack;
    private int _autoSkill;

    public AutoControlStates AutoControl { get; private set; } = AutoControlStates.SIMPLE;

    public bool IsAutoMove => _autoMove == 1;

    /// <summary>Whether <see cref="AutoControl"/> becomes the player's setting at the end of the match.</summary>
    public bool ShouldSaveControlType { get; private set; } = true;

    /// <summary>
    /// Reads 0 while there is no simulation.
    /// </summary>
    private int CurrentTick => _simSystem?.TotalTicks ?? 0;

    /// <summary>Queues a command for its tick. A replay accepts only a forfeit.</summary>
    public void AddSimSystemCommand(SimSystemCommand command) => simManager?.AddLocalCommand(command);

    public void ForfeitMatch() => AddSimSystemCommand(new SimCommand_ForfeitMatch(CurrentTick));

    /// <summary>
    /// Stamped one tick ahead, unlike the other commands here: at tick 120 it is due at 121.
    /// </summary>
    public void Retreat() => AddSimSystemCommand(new SimCommand_Retreat(CurrentTick + 1));

    public void SoftPauseSim() => SoftPause(SOFT_PAUSE_ALL);

    public void SoftPausePartySim() => SoftPause(SOFT_PAUSE_PARTY);

    public void SoftResumeSim() => AddSimSystemCommand(new SimCommand_SoftResumeSim(CurrentTick, SimAgentController.SOFT_PAUSE_OFF));

    public void GloamrenderMoveToWaypoint() => AddSimSystemCommand(new SimCommand_RequestNisMove(CurrentTick, "gloamrender", 5));

    public void PaladinMoveToWaypoint() => AddSimSystemCommand(new SimCommand_RequestNisMove(CurrentTick, "paladin", 7));

    public void SendAutoMoveCommand()
    {
        // Sends nothing without a simulation or during replay playback.
        if (_simSystem is { IsReplayPlayback: false })
            AddSimSystemCommand(new SimCommand_AutoMove(CurrentTick, _autoMove, _autoAttack, _autoSkill));
    }

    /// <summary>Changes the state without telling the simulation; <see cref="UpdateSimAutoControls"/> does that.</summary>
    public void SetAutoControls(AutoControlStates state)
    {
        // NONE sets the same flags as FULL, while SIMPLE leaves skills to the player. An unlisted
        // state is stored but keeps the previous flags.
        AutoControl = state;
        (_autoMove, _autoAttack, _autoSkill) = state switch
        {
            AutoControlStates.NONE or AutoControlStates.FULL => (1, 1, 1),
            AutoControlStates.MANUAL => (0, 0, 0),
            AutoControlStates.SIMPLE => (1, 1, 0),
            _ => (_autoMove, _autoAttack, _autoSkill),
        };
    }

    public void CycleAutoControl()
    {
        // Cycles MANUAL, SIMPLE, FULL and back to MANUAL. NONE also goes to MANUAL, since its
        // flags equal those of FULL.
        SetAutoControls(AutoControl switch
        {
            AutoControlStates.MANUAL => AutoControlStates.SIMPLE,
            AutoControlStates.SIMPLE => AutoControlStates.FULL,
            AutoControlStates.FULL or AutoControlStates.NONE => AutoControlStates.MANUAL,
            _ => AutoControl,
        });
        SendAutoMoveCommand();
    }

    /// <summary>Switches only the automatic movement; <see cref="AutoControl"/> stays.</summary>
    public void ToggleAutoMove(bool autoMove)
    {
        // An unchanged value returns early, so no duplicate command is queued. Switching movement
        // off in SIMPLE turns the flags (1, 1, 0) into (0, 1, 0).
        if (autoMove == IsAutoMove)
            return;
        _autoMove = autoMove ? 1 : 0;
        UpdateSimAutoControls();
    }

    public void UpdateSimAutoControls()
    {
        SendAutoMoveCommand();
        CombatHudManager.Instance?.UpdateAutoModeButtons();
    }

    public void SetShouldSaveControlType(bool shouldSave) => ShouldSaveControlType = shouldSave;

    public void SaveAutoControls()
    {
        // Saves the state and not the flags, so a change made by ToggleAutoMove alone is not kept.
        if (ShouldSaveControlType)
            SettingsManager.Instance?.SaveControlType(AutoControl);
    }

    private void ApplySavedControlType()
    {
        // Without settings the current state and flags stay.
        if (SettingsManager.Instance?.Settings is { } settings)
            SetAutoControls(settings.ControlType);
    }

    private void SoftPause(int level)
    {
        // The pause also ends any drag on the HUD's move controller.
        AddSimSystemCommand(new SimCommand_SoftPauseSim(CurrentTick, level));
        CombatHudManager.Instance?.HudController?.ForceMoveControllerDragEnd();
    }
}
