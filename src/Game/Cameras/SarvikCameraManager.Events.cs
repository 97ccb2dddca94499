/*
 * Keeps the battle camera's target group in step with the fight. StartFollowing subscribes to the
 * simulation's and the game's events, and CleanUp undoes that. OnSimEvent then sorts each
 * simulation event: arrivals go through AddWhenShown, which waits for the actor and parks it in a
 * buffer during a room's intro, while departures go through RemoveFromGroup. The leader's movement
 * switches the look-ahead on and off, with isMoving as the shared state.
 */
using System.Numerics;
using Brask.Events;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimEventTypes;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Who is framed: the camera's answers to the simulation's events.
public sealed partial class SarvikCameraManager
{
    /// <summary>
    /// StartFollowing registers for just these types, so a new case in OnSimEvent also needs an
    /// entry here.
    /// </summary>
    private static readonly SimEventTypes[] handledEvents =
    [
        ATTACK, USE_SKILL, PROMOTE_LEADER, SPAWN, FORCE_DEATH, END_MATCH, FLEE_TELEGRAPH, FLEE_RETURN, MOVE, MOVE_END, ACTIVATE,
        DEACTIVATE, ALLY_SUPPORT_EXIT, AGENT_TELEPORT_ENTER, AGENT_TELEPORT_EXIT, TOGGLE_CAMERA_TARGET,
    ];

    /// <summary>Actors that spawned during the room's intro and join the group after it.</summary>
    private readonly List<CombatActor> actorsTargetGroupBuffer = [];

    /// <summary>
    /// Set by an accepted leader move and cleared by MOVE_END or a promotion, so that repeated MOVE
    /// events switch the look-ahead on once.
    /// </summary>
    private bool isMoving;

    public override void CleanUp()
    {
        // Also ends the AddWhenShown steps still waiting, which would otherwise add actors after
        // the clean-up.
        StopAllSteps();
        combatGameManager.EventReceiver.UnregisterFromAllEventTypes(this);
        this.StopListening(ON_COMBAT_NIS_STARTED);
        this.StopListening(ON_COMBAT_INTRO_FINISH);
        this.StopListening(ON_COMBAT_AGENT_DIE);
    }

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            // Any other result matches no case and leaves the group enabled.
            case END_MATCH when e.Arg is SimEvent.EndMatchInfo { resultType: SimSystem.ResultTypes.WIN }:
                sarvikTargetGroup.Enabled = false;
                break;
            case TOGGLE_CAMERA_TARGET:
                sarvikTargetGroup.Enabled = e.GetBoolArgValue();
                break;
            case ATTACK:
                sarvikTargetGroup.ResetTimer();
                break;
            case USE_SKILL:
                sarvikTargetGroup.ResetTimer();
                FocusSkillUser(e);
                break;
            // The condition after "when" applies to all three types.
            case SPAWN or FLEE_RETURN or ACTIVATE when e.Agent is { } agent && IsFramed(agent.Registers):
                ModifyCameraValues(agent);
                Run(AddWhenShown(agent));
                break;
            case FORCE_DEATH or FLEE_TELEGRAPH or ALLY_SUPPORT_EXIT or DEACTIVATE:
                RemoveFromGroup(e.Agent);
                break;
            case PROMOTE_LEADER:
                // Must come with the change of leader: MOVE_END counts only for the current
                // leader, so a missed one would leave isMoving set and block the look-ahead of the
                // next.
                StopLookingAhead();
                sarvikTargetGroup.SetLeader(FindActor(e.Agent));
                break;
            case MOVE when IsLeader(e.Agent) && e.Arg is SimEvent.MoveInfo move:
                OnLeaderMove(move, e.Agent!.Registers);
                break;
            case MOVE_END when IsLeader(e.Agent):
                StopLookingAhead();
                break;
            case AGENT_TELEPORT_ENTER when IsLeader(e.Agent):
                OnTeleportEnter(e.Arg as TeleportConfig);
                break;
            case AGENT_TELEPORT_EXIT when IsLeader(e.Agent):
                OnTeleportExit();
                break;
        }
    }

    private static bool IsLeader(SimAgent? agent) => agent?.Registers is SimMercAgentRegisters { AIType: AITypes.LEADER };

    /// <summary>
    /// The order of the arms matters: an objective tagged "gate" is left out by the first arm
    /// before the second could accept it. Other interactables count only as objectives, and
    /// registers of other kinds than SimMercAgentRegisters never do.
    /// </summary>
    private static bool IsFramed(SimAgentRegisters registers) => registers switch
    {
        SimMercAgentRegisters { AIType: AITypes.ALLY_SUPPORT } or SimMercAgentRegisters { Tag: "gate" } => false,
        SimMercAgentRegisters { AIType: AITypes.INTERACTABLE } =>
            registers is SimAgentTouchRegisters { InteractableType: SimDungeon.INTERACTABLE_OBJECTIVE },
        _ => registers is SimMercAgentRegisters,
    };

    private CombatActor? FindActor(SimAgent? agent) => agent == null ? null : combatGameManager.ActorManager.GetActorByAgentID(agent.AgentID);

    private void StartFollowing()
    {
        foreach (var type in handledEvents)
            combatGameManager.EventReceiver.RegisterForEventType(this, type);
        this.Listen(ON_COMBAT_NIS_STARTED, () => SetLookAhead(false));
        this.Listen(ON_COMBAT_INTRO_FINISH, AddBufferedActors);
        this.Listen<CombatActor>(ON_COMBAT_AGENT_DIE, actor => RemoveFromGroup(actor.Agent));
        sarvikTargetGroup.Init(TargetGroup!, targetGroupData);
    }

    private IEnumerator<Wait> AddWhenShown(SimAgent agent)
    {
        // Waits at least one frame, then until the actor exists. The second condition ends the
        // wait for an agent that leaves the simulation before its actor appears.
        do
            yield return Wait.Frame;
        while (FindActor(agent) == null && combatGameManager.Sim.GetAgentFromID(agent.AgentID) != null);

        // Also fails when there is no actor or it has no MercReg. The type is read after the wait,
        // since it may have changed meanwhile.
        if (FindActor(agent) is not { MercReg.AIType: not AITypes.NONE } actor)
            yield break;
        if (combatGameManager.DungeonManager.IsPlayingIntro)
            actorsTargetGroupBuffer.Add(actor);
        else
            sarvikTargetGroup.AddToTargetGroup(actor);
    }

    private void AddBufferedActors()
    {
        actorsTargetGroupBuffer.ForEach(sarvikTargetGroup.AddToTargetGroup);
        actorsTargetGroupBuffer.Clear();
    }

    private void RemoveFromGroup(SimAgent? agent)
    {
        // FindActor returns null for a null agent, so the agent is known to exist below.
        if (FindActor(agent) is not { } actor)
            return;
        sarvikTargetGroup.RemoveFromTargetGroup(actor, combatGameManager.ActorManager.GetAllActorsByTeam(agent!.Registers.Team).Count);
        // An actor that leaves during the intro must not join the group when the buffer is
        // emptied.
        actorsTargetGroupBuffer.Remove(actor);
    }

    private void FocusSkillUser(SimEvent e)
    {
        if (FindActor(e.Agent) is not { } user)
            return;
        if (IsLeader(e.Agent))
            sarvikTargetGroup.UnfocusAlly(user);
        else if (user.MercReg?.AIType == AITypes.ALLY && e.Arg is SimEvent.SkillInfo skill && DeservesFocus(user, skill))
            sarvikTargetGroup.FocusAlly(user);
    }

    /// <summary>
    /// Needs a living reference point: without a leader actor no ally gets the focus. A skill with
    /// no data passes the movement test, because null differs from MOVEMENT, and a distance equal
    /// to the maximum still counts.
    /// </summary>
    private bool DeservesFocus(CombatActor ally, SimEvent.SkillInfo skill) =>
        skill.isUserTriggered
        && CurrentBattle.Gamedata.Skills.FindByPK(skill.skillID ?? "")?.CastStyle != SimSkillData.CastStyles.MOVEMENT
        && combatGameManager.ActorManager.LeaderActor is { } leader
        && Vector3.Distance(leader.Transform.WorldPosition, ally.Transform.WorldPosition) <= targetGroupData.allySkillMaxDistance;

    /// <summary>
    /// Relies on the IsLeader check in OnSimEvent for the cast. With a MoveSpeed of 4, a move at 8
    /// is accepted and one at 9 ignored; isMoving then stays false, so the next normal move can
    /// still start the look-ahead.
    /// </summary>
    private void OnLeaderMove(SimEvent.MoveInfo move, SimAgentRegisters leader)
    {
        // Looking ahead of a dash or a knock-back would throw the camera about.
        if (isMoving || combatGameManager.NISManager is { IsPlayingNIS: true } || move.currentSpeed > 2 * ((SimMercAgentRegisters)leader).MoveSpeed)
            return;
        isMoving = true;
        SetLookAhead(true);
    }

    private void StopLookingAhead()
    {
        if (!isMoving)
            return;
        isMoving = false;
        SetLookAhead(false);
    }
}
