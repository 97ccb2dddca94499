/*
 * Listens to the play and finish events of the ExecutorPlayableDirector on its object, adding one
 * if there is none, and turns them into HUD and simulation calls as its flags ask.
 */
using Brask.Pellam.ExecutorSystem;
using Engine;

namespace Brask.Gameplay.Combat.NIS;

/// <summary>What a timeline that is no registered cinematic does to the HUD and the simulation.</summary>
public sealed class SimExecutorPlayableDirector : Component
{
    public bool resumeSimOnFinish;
    public bool hideHUD;
    /// <summary>
    /// Independent of hideHUD: with hideHUD alone, this component leaves the HUD hidden after the
    /// finish.
    /// </summary>
    public bool showHUDOnFinish;

    protected override void OnCreate()
    {
        var events = GetOrAdd<ExecutorPlayableDirector>();
        events.OnPlay += OnTimelinePlay;
        events.OnFinish += OnTimelineFinish;
    }

    private void OnTimelinePlay()
    {
        if (hideHUD)
            CombatHudManager.Instance?.SetHudVisibility(false, toggleIndicators: true, keepInteractive: false);
    }

    private void OnTimelineFinish()
    {
        // Lifts the Cinematic pause only; OnTimelinePlay sets no such pause itself.
        if (resumeSimOnFinish)
            CombatGameManager.Instance?.ResumeSim(PauseReason.Cinematic);
        if (showHUDOnFinish)
            CombatHudManager.Instance?.SetHudVisibility(true, toggleIndicators: true, keepInteractive: false);
    }
}
