/*
 * Advances a basic attack combo tick by tick. While the combo is active, UpdateSkillTimer runs
 * down the step timers and lets either UpdateHeldCombo or UpdateOwnCombo restart or break it,
 * depending on who triggered it. A break clears _comboActive but leaves UsingAttackSkill set until
 * the recovery timer from StartRecovery has run out, which is what completes the command.
 */
namespace Brask.Simulation;

// The steps of a combo, and what ends it.
public sealed partial class SimAICommand_UseAttackSkill
{
    private const int LeaderMeleeLeash = 500;

    protected override void UpdateSkillTimer(SimMercAgentRegisters reg)
    {
        int speed = reg.ProgramSpeedController.AttackSpeed;
        if (!_comboActive)
        {
            _finishComboTimer -= speed;
            if (_finishComboTimer < 1)
                reg.UsingAttackSkill = false;
            return;
        }
        skillTimer -= speed;
        reg.MinAttackTimer -= speed;
        int endedStep = CountSteps(reg, speed);
        if (reg.SkillLoadout.IsBasicAttackTriggeredByUser)
            UpdateHeldCombo(reg, endedStep >= 0);
        else
            UpdateOwnCombo(reg, endedStep >= 0);
        if (!_comboActive)
            StartRecovery(reg, Math.Max(endedStep, 0));
    }

    /// <returns>The last step that ended in this tick; -1 for none.</returns>
    private int CountSteps(SimMercAgentRegisters reg, int speed)
    {
        int endedStep = -1;
        // With floor 0 a step is reported once. A held step at 60 with speed 100 falls to -40,
        // still above -50, so it is reported again in the next tick; one that falls to -70 is not.
        int floor = reg.SkillLoadout.IsBasicAttackTriggeredByUser ? HeldStepFloor : 0;
        for (int i = 0; i < _comboBreakTimers.Count; i++)
        {
            if (_comboBreakTimers[i] <= floor)
                continue;
            _comboBreakTimers[i] -= speed;
            if (_comboBreakTimers[i] >= 1)
                continue;
            UpdateManualFacing(reg);
            endedStep = i;
        }
        return endedStep;
    }

    /// <summary>
    /// Letting go takes effect only when a step ends or the skill timer runs out, so a step under
    /// way is played to its end.
    /// </summary>
    private void UpdateHeldCombo(SimMercAgentRegisters reg, bool stepEnded)
    {
        if (reg.SkillLoadout.HasPendingBasicAttackLoop())
        {
            UpdateManualFacing(reg);
            SetupAttackSkillTiming(reg);
            reg.SkillLoadout.BasicAttackLooped();
        }
        else if (!reg.SkillLoadout.HasPendingBasicAttack() && (stepEnded || skillTimer < 1))
        {
            BreakCombo(reg);
        }
    }

    private void UpdateOwnCombo(SimMercAgentRegisters reg, bool stepEnded)
    {
        // _maxCombo drops only in ticks where a step ended, and a loop doesn't refill it: a
        // one-step attack that begins with 3 can loop until its third step has ended.
        if (stepEnded && --_maxCombo <= 0)
            BreakCombo(reg);
        if (!reg.UsingAttackSkill)
            return;
        // MinAttackTimer starts at the blend time of the first step, so the agent doesn't drop its
        // attack before that has passed.
        if (reg.MinAttackTimer <= 0 && ShouldAbortCombo(reg))
            BreakCombo(reg);
        if (reg.SkillLoadout.HasPendingBasicAttackLoop())
        {
            SetupAttackSkillTiming(reg);
            reg.SkillLoadout.BasicAttackLooped();
        }
    }

    private static bool ShouldAbortCombo(SimMercAgentRegisters reg)
    {
        if (reg.PlayerWantsManualMove > 0 || reg.AvoidingSkill || !reg.HasTarget)
            return true;
        if (FindTarget(reg) is { } target)
        {
            var leash = reg is { AIType: AITypes.LEADER, RangeType: RangeTypes.MELEE } ? (FInt)LeaderMeleeLeash : reg.RangeThreshold;
            if (reg.CombatTargetDistance > reg.GetRangeFor(target) + leash || target.Health < 1 || !target.Active)
                return true;
        }
        return !reg.CanReachTarget(SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS);
    }

    private void BreakCombo(SimMercAgentRegisters reg)
    {
        _comboActive = false;
        if (!reg.SkillLoadout.IsBasicAttackTriggeredByUser)
            reg.SkillLoadout.ToggleBasicAttack(false);
        reg.Sim.AgentController.RemoveAllPropertyEffectOrdersBySourceID(reg.AgentID);
    }

    private static void AbortCombo(SimMercAgentRegisters reg)
    {
        reg.SkillLoadout.ToggleBasicAttack(false);
        reg.SendEvent(SimEventTypes.ABORT_BASIC_ATTACK);
    }

    // What the blending left of the last step, shortened by a quarter of the whole.
    private void StartRecovery(SimMercAgentRegisters reg, int step)
    {
        var data = GetAttackSkill(reg).Data;
        int whole = ToTimer(reg, data.GetAnimDuration(step));
        int blended = step < data.AnimDuration.Count ? ToTimer(reg, data.GetBlendAnimDuration(step)) : 0;
        // A whole of 800 with 500 blended leaves 800 - 500 - 200 = 100, one tick at speed 100. A
        // result below 1 ends the recovery in the next tick.
        _finishComboTimer = whole - blended - whole / 4;
    }

    private void UpdateManualFacing(SimMercAgentRegisters reg)
    {
        if (reg.FaceType != FacingTypes.FACE_STATIC)
            return;
        reg.SetFacing(reg.PlayerManualMove, false);
        // Set by ExecuteSkill when the combo was set up, before any step can end.
        currentSkillConfig!.TargetVec = reg.PlayerManualMove;
    }
}
