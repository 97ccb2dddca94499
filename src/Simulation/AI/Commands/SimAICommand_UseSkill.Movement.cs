/*
 * Turns a skill's cast style into movement. InitSkillMovement picks a single delayed move, steady
 * movement or none, and UpdateMovement carries it out on each tick that isn't paused by writing
 * speed and destination to the registers. A derived command has to call ExecuteSkill before steady
 * movement runs, since that reads currentSkillConfig.
 */
namespace Brask.Simulation;

// How the agent moves during its skill.
public abstract partial class SimAICommand_UseSkill
{
    /// <summary>A single move is still to come.</summary>
    private bool moveDuring;

    /// <summary>The agent moves as long as the skill lasts.</summary>
    private bool persistentMoveDuring;

    private int moveSpeed;
    /// <summary>
    /// Whole ticks, unlike the hundredths of skillTimer, so the agent's speed doesn't shorten the
    /// delay.
    /// </summary>
    private int moveWaitTimer;
    private FIntVector2 moveDest;

    protected void InitSkillMovement(SimMercAgentRegisters reg, SimSkillController.SkillConfig config)
    {
        reg.StaticFacing = config.TargetVec;
        if (reg.Sim.GameDataProvider.GetSkillData(config.SkillID) is not { } data)
            return;
        switch (data.CastStyle)
        {
            case SimSkillData.CastStyles.MOVEMENT:
                InitMove(reg, data.MoveDelay, GetMoveTarget(reg, data, config.TargetPos), data.SkillMoveSpeed);
                break;
            case SimSkillData.CastStyles.MOVE_DIST:
                InitMove(reg, data.MoveDelay, reg.GetPosition() + reg.Facing * data.MoveDist, data.SkillMoveSpeed);
                break;
            case SimSkillData.CastStyles.PERSISTENT_MOVEMENT:
                persistentMoveDuring = true;
                moveSpeed = GetSpeedPerTick(reg, data.SkillMoveSpeed);
                reg.FaceType = FacingTypes.FACE_VELOCITY;
                break;
            default:
                // The command is used again for later skills; flags left from the last one would
                // move the agent during this one.
                moveDuring = false;
                persistentMoveDuring = false;
                break;
        }
    }

    private void InitMove(SimMercAgentRegisters reg, int delayMs, FIntVector2 destination, int speed)
    {
        moveDuring = true;
        persistentMoveDuring = false;
        // Rounded down: 120 ms at 50 ms a tick give 2, and the move starts in the second
        // UpdateMovement. A delay of 0 starts it in the first.
        moveWaitTimer = reg.Sim.MsPerTick == 0 ? 0 : delayMs / reg.Sim.MsPerTick;
        moveDest = Clamp(reg, destination);
        moveSpeed = GetSpeedPerTick(reg, speed);
    }

    // The agent may stop short of the point it aims at.
    private static FIntVector2 GetMoveTarget(SimMercAgentRegisters reg, SimSkillData data, FIntVector2 targetPos)
    {
        int fromCenter = reg.Sim.GameDataProvider.GetSkillPatternData(data.PatternID)?.FromCenter ?? 0;
        if (fromCenter <= 0)
            return targetPos;
        // From (0, 0) to a target at (1000, 0) with 200 from the center, the move ends at (800,
        // 0). With the target at (100, 0) it ends at (-100, 0), behind the agent.
        var back = reg.GetPosition() - targetPos;
        back.Normalize();
        return targetPos + back * fromCenter;
    }

    private void UpdateMovement(SimMercAgentRegisters reg)
    {
        if (persistentMoveDuring)
            MovePersistently(reg);
        else if (moveDuring && --moveWaitTimer <= 0)
        {
            moveDuring = false;
            reg.Dest = moveDest;
            reg.DesiredSpeed = moveSpeed;
        }
        if (reg.ArrivedAt(reg.Dest, 0))
            reg.DesiredSpeed = 0;
    }

    private void MovePersistently(SimMercAgentRegisters reg)
    {
        // Set again in each tick, because UpdateMovement zeroes it whenever the agent has arrived.
        reg.DesiredSpeed = moveSpeed;
        if (reg.AIType == AITypes.LEADER && reg.PlayerWantsManualMove > 0)
        {
            reg.StaticFacing = reg.PlayerManualMove;
            reg.Velocity = reg.PlayerManualMove * moveSpeed;
            // Keeps an earlier destination from being pursued while the velocity follows the
            // player's input.
            reg.Dest = reg.GetPosition();
        }
        else if (reg.HasTarget)
        {
            reg.Dest = reg.SkillLoadout.GetSkillMoveTo(currentSkillConfig!, reg.CombatTargetID);
        }
        else if (reg.AIType == AITypes.ALLY)
        {
            int leaderId = reg.Sim.AgentController.GetLeaderAgentForTeam(reg.Team)?.AgentID ?? 0;
            reg.Dest = reg.SkillLoadout.GetSkillMoveTo(currentSkillConfig!, leaderId);
        }
    }
}
