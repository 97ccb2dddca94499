using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// The bookkeeping of every tick. It runs only while the agent is active.
public partial class SimMercAgentRegisters
{
    public virtual void Execute()
    {
        if (AIType == AITypes.LEADER)
            ExecuteLeaderNavigation();
        if (Revived)
            RunRevive();
        SkillLoadout.UpdateCooldowns();
        SkillLoadout.UpdatePassives();
        PropEffects.Execute();
        UpdateSpeeds();

        // The members of a team look for targets on different ticks.
        if (CanAttack && ((Sim.TotalTicks + TeamIndex) & (UpdateTargetingInterval - 1)) == 0)
            Sim.AITargetController.UpdateTargetting(this);
        UpdateCombatTargetDistance();
        CountDown(ref StaticMoveTimer);
        CountDown(ref PlayerWantsManualMove);
        CountDown(ref WaitTimer);
        DodgeController.Execute();
        OverdriveController.Execute();
        CountLifeSpan();
    }

    private void UpdateSpeeds()
    {
        ProgramSpeedController.Reset();
        if (PropEffects.CannotAnimate())
            return;
        ProgramSpeedController.AdjustProgramSpeed(GetBuff(STAT_TYPES_BOOST) + GetBuff(STAT_TYPES_SLOW));
        ProgramSpeedController.AdjustAttackSpeed(GetBuff(STAT_TYPES_ATTACK_SPEED));
        ProgramSpeedController.AdjustMoveSpeed(GetBuff(STAT_TYPES_MOVE_SPEED));
    }

    /// <summary>An agent at the end of its life still finishes its special skill.</summary>
    private void CountLifeSpan()
    {
        if (LifeSpan < 1)
            return;

        LifeSpan -= Sim.MsPerTick;
        if (LifeSpan > 0)
            return;
        if (UsingSpecialSkill)
            LifeSpan += Sim.MsPerTick;
        else
            EndLifeSpan();
    }

    private int GetBuff(string statType) => PropEffects.GetStatBuffPowerAdjust(statType);

    private static void CountDown(ref int timer)
    {
        if (timer > 0)
            timer--;
    }
}
