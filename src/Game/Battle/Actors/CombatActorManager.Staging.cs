/*
 * Applies one change to many actors at once: visibility, indicators, animation or running skills.
 * The methods hold no state of their own and take their actors from the map at the time of the
 * call, so an actor that spawns later is not affected. Fallen party members have left the map and
 * are not touched either.
 */
using Brask.Simulation;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// What pauses, cinematics and the HUD do to all actors at once.
public sealed partial class CombatActorManager
{
    public void UpdateIndicatorVisibility()
    {
        bool hudVisible = CurrentBattle.Hud is { HudVisible: true };
        foreach (var actor in GetAllActorsByTeam(SimAgentController.PLAYER_TEAM))
        {
            actor.UpdateIndicatorVisibility(hudVisible, checkLeader: true);
            actor.UpdateSkillProxyVisiblity(hudVisible);
        }
    }

    public void SetActorVisibilityByTeam(int team, bool visible, CombatActor? skip = null)
    {
        // The skipped actor keeps whatever visibility it had. It is neither shown nor hidden.
        foreach (var actor in GetAllActorsByTeam(team, actor => actor != skip))
        {
            actor.SetVisibility(visible);
            actor.SetIndicatorsVisibility(visible);
        }
    }

    /// <summary>Shows all actors and takes them from the tracks that a cinematic parented them to.</summary>
    public void PrepareActorsAfterNIS()
    {
        foreach (var actor in GetAllActors())
        {
            actor.SetVisibility(true);
            actor.SetIndicatorsVisibility(true);
            actor.AnimControl?.SetIdle(CombatActorAnimator.IdleType.Default);
            actor.Object.SetParent(null, keepWorld: true);
        }
    }

    public void PrepareActorsForVictoryNIS(bool isEscortVisible)
    {
        foreach (var actor in GetAllActors())
        {
            var aiType = actor.MercReg?.AIType;
            // Sets both ways: living allies and the leader are shown, a living escort only if
            // asked for, and everyone else is hidden, including the dead.
            actor.SetVisibility(actor.Alive && (aiType is AITypes.ALLY or AITypes.LEADER || (aiType == AITypes.ESCORT && isEscortVisible)));

            // Clearing the state of a corpse would make it get up again.
            if (actor.Alive)
                actor.AnimControl?.ClearState();
        }
    }

    /// <summary>
    /// Switches the animator components only. The ticking of actors is stopped separately through
    /// IsStill.
    /// </summary>
    public void PauseAnimations(bool paused)
    {
        foreach (var actor in actors.Values)
            actor.AnimControl?.Animator?.Enabled = !paused;
    }

    public void CleanupAllActiveSkills(bool clearAnimatorState)
    {
        foreach (var actor in GetAllActors())
        {
            actor.SkillController?.CleanUp();
            if (clearAnimatorState)
                actor.AnimControl?.ClearAttackAndSkillStates();
        }
    }
}
