using System.Numerics;
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Turning the HUD's joystick and taps into player commands.
public sealed partial class CombatActorManager :
    CombatHudMoveController.ICombatHudMoveControllerListener,
    CombatHudActorSelectController.ICombatHudActorSelectControllerListener
{
    private const float ArrivedDistance = 0.5f;

    /// <summary>The colliders of the actors that can be tapped: all that are not on the player's team.</summary>
    private readonly Dictionary<Collider, CombatActor> targetColliderDict = [];

    public void OnJoystickInput(Vector2 direction)
    {
        if (CurrentBattle.Manager?.NISManager?.IsPlayingNIS == true || CurrentBattle.Sim is not { IsReplayPlayback: false }
            || LeaderActor is not { MercReg.PropEffects: { } effects } leader || effects.IsIncapacitated())
            return;
        if (direction != Vector2.Zero)
            direction = Vector2.Normalize(direction);
        leader.ManualMove(direction.X, direction.Y);
    }

    public void OnEndJoystickInput()
    {
        if (LeaderActor is not { } leader)
            return;
        leader.ManualMove(0, 0);
        if (Vector3.Distance(leader.AgentPosVector3, leader.Transform.WorldPosition) <= ArrivedDistance)
            leader.AnimControl?.SetMoving(false);
    }

    /// <summary>Does nothing: a tap on the ground is no command.</summary>
    public void OnTapInput(Vector3 point) { }

    /// <summary>Makes a tapped enemy the party's target, or clears the target if it is already.</summary>
    public void OnActorSelect(SceneObject selected)
    {
        if (selected.Get<Collider>() is not { } collider || CurrentBattle.Sim is not { } sim
            || targetColliderDict.GetValueOrDefault(collider).Live() is not { Agent: { Registers.Active: true } agent } actor)
            return;
        if (sim.AITargetController.TeamTarget == agent.AgentID)
        {
            CurrentBattle.Send(new SimCommand_ClearPlayerTarget(sim.TotalTicks, SimAgentController.PLAYER_TEAM));
            CurrentBattle.Hud?.PartyTargetSelected(false);
            LeaderActor?.Approach.ForgetChosen();
            return;
        }
        if (GetLeaderCombatTarget() == actor)
            CurrentBattle.Hud?.PartyTargetSelected(true);
        CurrentBattle.Send(new SimCommand_PlayerTarget(sim.TotalTicks, SimAgentController.PLAYER_TEAM, agent.AgentID));
        LeaderActor?.Approach.Choose(agent.AgentID);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_TARGET_SINGLE_TAP);
    }

    public void RefillPlayerMana(object? argument) =>
        CurrentBattle.Send(new SimCommand_RefillPlayerMana(CurrentBattle.Tick, SimAgentController.PLAYER_TEAM));
}
