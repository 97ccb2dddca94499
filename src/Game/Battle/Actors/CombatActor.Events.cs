/*
 * Turns the simulation's events for this actor's agent into changes of its position, flags,
 * animation and messages to the rest of the game. OnSimEvent drops events of other agents, then
 * passes the event through the movement, attack, condition and role handlers, whose event types do
 * not overlap, so at most one case acts. The skill and animation controllers get the same event
 * last and therefore find the actor's state already updated. Damage takes a longer way: an
 * ADJUST_HEALTH event is only queued here and shown at a later hit moment.
 */
using System.Numerics;
using Brask.Events;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Reacting to the simulation events of the agent.
public partial class CombatActor
{
    /// <summary>
    /// The skill's id completes both prefixes, so skill "x" is announced as
    /// "ON_COMBAT_ENEMY_SKILL_USED_x".
    /// </summary>
    private const string EnemySkillUsedPrefix = "ON_COMBAT_ENEMY_SKILL_USED_";
    private const string EnemySkillFinishedPrefix = "ON_COMBAT_ENEMY_SKILL_FINISHED_";
    private const float OutOfSightHeight = 1000;

    public virtual void OnSimEvent(SimEvent e)
    {
        // A promoted escort is stopped here, so that neither the role handler nor the two
        // controllers hear of the promotion.
        if (e.Agent != Agent || (e.EventType == SimEventTypes.PROMOTE_LEADER && MercReg?.AIType == AITypes.ESCORT))
            return;
        HandleMovementEvent(e);
        HandleAttackEvent(e);
        HandleConditionEvent(e);
        HandleRoleEvent(e);
        SkillController?.Run(e);
        AnimControl?.Run(e);
    }

    private static void Broadcast(string id, object? argument = null) => GameEventsManager.Instance.BroadcastMessage(id, argument);

    private void HandleMovementEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            // During a NIS no case takes MOVE or ORIENTATION, so position and facing stay as they
            // were, while TELEPORT still applies.
            case SimEventTypes.MOVE when !isInNis:
                _animator?.Speed = 1;
                if (TakeMove(e))
                    CombatLerp.OnMoveEvent(Transform.WorldPosition, sinceLastTick: 0);
                break;
            case SimEventTypes.TELEPORT:
                if (TakeMove(e))
                    SnapToAgent();
                break;
            // The orientation is stored in either case, but only an instant one turns the
            // transform right here.
            case SimEventTypes.ORIENTATION when !isInNis && e.Arg is SimEvent.OrientationInfo info:
                agentOrientation = info.Orientation;
                if (info.IsInstant)
                    SetTransformRotation();
                break;
            case SimEventTypes.DODGE:
                AnimControl?.Dodge();
                if (IsLeader)
                    Broadcast(GameEventsConstants.ON_COMBAT_DASH_START, Agent);
                break;
            case SimEventTypes.AGENT_TELEPORT_ENTER:
                SetVisibility(false);
                Broadcast(GameEventsConstants.ON_COMBAT_TELEPORT_ENTER, Agent);
                break;
            // The state is cleared before the message goes out, so listeners find the actor
            // visible and no longer in its old animation.
            case SimEventTypes.AGENT_TELEPORT_EXIT:
                SetVisibility(true);
                AnimControl?.ClearState();
                Broadcast(GameEventsConstants.ON_COMBAT_TELEPORT_EXIT, Agent);
                break;
        }
    }

    private void HandleAttackEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            case SimEventTypes.ATTACK:
                OnAttack();
                break;
            case SimEventTypes.FINISH_BASIC_ATTACK:
                FinishBasicAttack();
                break;
            case SimEventTypes.ABORT_BASIC_ATTACK:
                AbortBasicAttack();
                break;
            case SimEventTypes.TELEGRAPH_SKILL when e.Arg is SimEvent.SkillTelegraphInfo info:
                OnTelegraphSkill(info);
                break;
            case SimEventTypes.USE_SKILL:
                OnUseSkill(e);
                break;
            case SimEventTypes.FINISH_SKILL:
                // SetAttacking is called directly, because FinishBasicAttack leaves the attacking
                // state alone while a skill is in use.
                _usingSkill = false;
                AnimControl?.SetAttacking(false);
                AnimControl?.ClearAttackStates();
                AnnounceEnemySkill(EnemySkillFinishedPrefix, e);
                break;
            case SimEventTypes.SKILL_CLEAN_UP:
                SkillController?.CleanUp();
                break;
            case SimEventTypes.ADJUST_HEALTH when e.Arg is SimEvent.AdjustHealthInfo damage:
                QueueDamage(damage);
                break;
            // Damage over time has no blow to wait for, so it skips the queue and shows on the
            // target at once, without a hit effect.
            case SimEventTypes.ADJUST_HEALTH_OVER_TIME when e.Arg is SimEvent.AdjustHealthInfo damage:
                CurrentBattle.FindActor(damage.targetAgentID)?.ProcessHitEvent(damage, null);
                break;
            case SimEventTypes.TARGET:
                // The id comes either as a boxed int or in an argument that GetIntArgValue has to
                // unpack. SetTargetMarker looks up its target by this id.
                AgentAttackTargetID = e.Arg as int? ?? e.GetIntArgValue();
                break;
            case SimEventTypes.COMBAT_TARGET:
                AgentCombatTargetID = e.Arg as int? ?? e.GetIntArgValue();
                break;
            case SimEventTypes.TEAM_COMBAT_TARGET:
                Broadcast(GameEventsConstants.ON_COMBAT_TARGET_DOUBLE_TAP);
                break;
        }
    }

    private void HandleConditionEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            case SimEventTypes.STUN_START:
                // The flag arrives as a plain bool or wrapped in SimEventArgBool; any other
                // argument, null included, means an ordinary stun.
                OnStunStart(isHitStun: e.Arg is true or SimEvent.SimEventArgBool { Value: true });
                break;
            // The end event does not tell which kind of stun is over, so both the animation's stun
            // and the hit stun flag are reset.
            case SimEventTypes.STUN_END:
                AnimControl?.SetStun(false);
                HitStunned = false;
                break;
            // A knockdown interrupts a skill, so its previews are cancelled and its running
            // effects cleaned up before the fall is shown.
            case SimEventTypes.KNOCKDOWN_START:
                CleanupSkillProxy();
                SkillController?.CleanUp();
                AnimControl?.SetKnockdown(true);
                KnockedDown = true;
                break;
            case SimEventTypes.KNOCKDOWN_END:
                AnimControl?.SetKnockdown(false);
                KnockedDown = false;
                break;
            case SimEventTypes.FLEE_TELEGRAPH:
                AbortBasicAttack();
                AnimControl?.SetStun(false);
                AnimControl?.SetKnockdown(false);
                break;
            case SimEventTypes.PAUSE:
                // RESUME does not bring the speed back; the next event with a MoveInfo sets it
                // again.
                agentSpeed = 0;
                ClearAnimationOfLiving();
                SkillController?.Pause();
                CleanupSkillProxy();
                break;
            case SimEventTypes.RESUME:
                SkillController?.Resume();
                break;
            case SimEventTypes.SOFT_PAUSE_SIM:
                ClearAnimationOfLiving();
                break;
            case SimEventTypes.AGENT_PROGRAM_SPEED when e.Arg is SimEvent.AgentProgramSpeedInfo speeds:
                // ProgramSpeed must be set first because AttackSpeed builds on it: doubling the
                // program speed alone doubles both.
                ProgramSpeed = speeds.programSpeed * Percent;
                AttackSpeed = ProgramSpeed * speeds.attackSpeed * Percent;
                AnimControl?.SetProgramSpeed(speeds);
                break;
            case SimEventTypes.AGENT_WAIT when e.Arg is SimEvent.AgentWaitInfo wait:
                IsWaiting = wait.isWaiting;
                break;
        }
    }

    private void HandleRoleEvent(SimEvent e)
    {
        bool isSupport = MercReg?.AIType == AITypes.ALLY_SUPPORT;
        switch (e.EventType)
        {
            // Only the markers go now. The visible death follows from the killing hit when it is
            // shown, or from VISUAL_DEATH or FORCE_DEATH.
            case SimEventTypes.DEATH:
                HideMarkers();
                break;
            case SimEventTypes.FORCE_DEATH:
                OnForceDeath();
                break;
            case SimEventTypes.VISUAL_DEATH:
                // Sends the same message as a killing hit, with the actor as argument, since
                // OnAgentDieVisual ignores anything that is not a CombatActor.
                Broadcast(GameEventsConstants.ON_COMBAT_AGENT_DIE, this);
                break;
            case SimEventTypes.ESCORT_COMPLETE:
                Show(EscortRangeIndicator?.Object, false);
                break;
            case SimEventTypes.PROMOTE_LEADER:
                BecomeLeader(previousLeader: e.Arg as SimAgentMercenary);
                break;
            case SimEventTypes.ALLY_SUPPORT_EXIT:
                OnSupportExit();
                break;
            case SimEventTypes.ACTIVATE:
                Transform.LocalScale = _defaultScale;
                if (isSupport && CombatActorManager.Instance is { } manager)
                    Run(manager.PlayBossIntro(this));
                break;
            // The support is lifted out of view rather than hidden, so its visibility flag is left
            // untouched.
            case SimEventTypes.DEACTIVATE when isSupport:
                Transform.WorldPosition += Vector3.UnitY * OutOfSightHeight;
                break;
        }
    }

    /// <summary>
    /// Copies the agent's movement data. Without a MoveInfo it changes nothing and returns false,
    /// so callers neither lerp nor snap to stale values.
    /// </summary>
    private bool TakeMove(SimEvent e)
    {
        if (e.Arg is not SimEvent.MoveInfo move)
            return false;
        agentPosition = move.position;
        agentDestination = move.destination;
        agentSpeed = move.currentSpeed;
        return true;
    }

    // Clearing the state also clears "is_dead", which would make a corpse stand up.
    private void ClearAnimationOfLiving()
    {
        if (Alive)
            AnimControl?.ClearState();
    }

    private void OnAttack()
    {
        if (Agent is SimAgentTouch)
            Broadcast(GameEventsConstants.ON_COMBAT_INTERACTABLE_TRIGGER, Agent);
        // An interactable with no triggers left loses its indicator.
        if (MercReg is SimAgentTouchRegisters { TriggerCount: 0 })
            Show(Indicator, false);
        // Actors without animations end here and so make no effort sound either.
        if (AnimControl == null)
            return;
        // Moving and the previous combo are ended before attacking is set, so that the new attack
        // does not start on top of them.
        AnimControl.SetMoving(false);
        AnimControl.AbortCombo(false);
        AnimControl.SetAttacking(true);
        ActorAudioControl?.Play(CombatActorAudio.AudioId.EFFORT);
    }

    private void OnUseSkill(SimEvent e)
    {
        // Set before the early return, so it holds for towers too, until FINISH_SKILL clears it.
        // Meanwhile FinishBasicAttack leaves the attacking state on.
        _usingSkill = true;
        if (MercReg is null or { AIType: AITypes.TOWER })
            return;
        // The caster turns at once, since a gradual turn would let the skill start in the old
        // direction.
        SetAgentOrientation(MercReg.Facing, instant: true);
        AnimControl?.AbortCombo(false);
        AnimControl?.SetAttacking(true);
        AnnounceEnemySkill(EnemySkillUsedPrefix, e);
        // Does nothing while the telegraph is still running; EndTelegraph then removes the
        // previews when its time is up.
        DeactivateSkillProxy();
    }

    private void AnnounceEnemySkill(string prefix, SimEvent e)
    {
        // Teams numbered above the player's count as enemies; skills of the player's own team are
        // not announced.
        if (MercReg is { Team: > SimAgentController.PLAYER_TEAM } && e.Arg is SimEvent.SkillInfo skill)
            Broadcast(prefix + skill.skillID);
    }

    private void OnStunStart(bool isHitStun)
    {
        CleanupSkillProxy();
        // A hit stun plays its own reaction and sets HitStunned, while a longer stun only switches
        // the animation's stun state on.
        if (isHitStun)
        {
            AnimControl?.HitStun();
            HitStunned = true;
        }
        else
        {
            AnimControl?.SetStun(true);
        }
    }

    // The agent is inactive from now on, so nothing would step its moves to their end.
    private void OnSupportExit()
    {
        // Ends whatever could still be moving before the figure vanishes. This is an exit and not
        // a death, so no death message is sent.
        AbortBasicAttack();
        AnimControl?.SetMoving(false);
        SkillController?.CleanUp();
        CurrentBattle.Hud?.ReleaseHealthBar(this);
        Get<CorpseDissolver>()?.Vanish();
    }

    private void BecomeLeader(SimAgentMercenary? previousLeader)
    {
        var manager = CombatActorManager.Instance;
        manager?.SetLeaderActor(this);
        // The role is already settled, so the indicators are switched without checking for the
        // leader.
        UpdateIndicatorVisibility(enabled: true, checkLeader: false);
        UpdateWaypointDirection();
        // If the agent was leader already, this would switch off the indicator that was just
        // switched on.
        if (previousLeader != null && previousLeader != Agent)
            manager?.GetActor(previousLeader.AgentID)?.UpdateIndicatorVisibility(enabled: false, checkLeader: false);
    }
}
