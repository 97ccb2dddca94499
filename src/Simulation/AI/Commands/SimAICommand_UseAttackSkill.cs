/*
 * Decides when the basic attack may start, sets up its timing and cleans up after it.
 * BeginExecution notes whether the player asked for the attack, and the rest of the combo branches
 * on that flag until ExecutionFinished clears it. SetupAttackSkillTiming runs at the start and
 * again for each loop; it fills the step timers that the update in each tick counts down.
 * UsingAttackSkill on the registers keeps the command alive through combo and recovery.
 */
namespace Brask.Simulation;

/// <summary>
/// Plays the basic attack's combo and the recovery after it. The player ends a combo by letting go; an agent on its own ends it
/// after its last step, or as soon as it makes no more sense.
/// </summary>
public sealed partial class SimAICommand_UseAttackSkill : SimAICommand_UseSkill
{
    /// <summary>
    /// Ended steps allowed when the attack has fewer than two steps of its own.
    /// </summary>
    private const int DefaultCombo = 3;

    // A step that the player holds goes on ending for half a tick more.
    private const int HeldStepFloor = -50;

    /// <summary>One timer for each step of the attack.</summary>
    private readonly List<int> _comboBreakTimers = [];

    private int _maxCombo;
    private bool _comboActive;
    private int _finishComboTimer;

    public SimAICommand_UseAttackSkill() => SkillName = "B_";

    public override bool CanExecute(SimMercAgentRegisters reg)
    {
        if (reg.SkillLoadout.AttackSkillID.Length == 0)
            return false;
        // A player's request passes without a check of target or range; the tests below are for
        // attacks that the agent starts itself.
        if (reg.SkillLoadout.HasPendingBasicAttack())
            return true;
        if (reg.AIType == AITypes.LEADER && reg.Sim.CurrentState.players[0].autoAttack == 0)
            return false;
        return reg.StaticMoveTimer < 1 && FindTarget(reg) is { } target
            && reg.CombatTargetDistance <= reg.GetRangeFor(target) + reg.RangeThreshold;
    }

    public override bool IsComplete(SimMercAgentRegisters reg) => !reg.UsingAttackSkill;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        // Has to be known before SetupAttackSkillTiming, where GetSkillConfig marks the config by
        // it.
        reg.SkillLoadout.IsBasicAttackTriggeredByUser = reg.SkillLoadout.HasPendingBasicAttack();
        reg.SkillLoadout.ToggleBasicAttack(true);

        // A loop command that came just after the last combo had ended would start this one twice.
        reg.SkillLoadout.BasicAttackLooped();
        var data = GetAttackSkill(reg).Data;
        int steps = data.AnimDuration.Count;
        reg.MinAttackTimer = steps > 0 ? ToTimer(reg, data.GetBlendAnimDuration(0)) : 0;
        _maxCombo = steps > 1 ? steps : DefaultCombo;
        SetupAttackSkillTiming(reg);
        reg.DesiredSpeed = 0;
        reg.FaceType = FacingTypes.FACE_COMBAT_TARGET;
        // Used once UpdateExecute switches to FACE_STATIC, which it does for a player's attack
        // without a target.
        reg.StaticFacing = reg.PlayerManualMove;
    }

    private static SimSkillDataInstance GetAttackSkill(SimMercAgentRegisters reg) =>
        reg.SkillLoadout.AllSkills[reg.SkillLoadout.AttackSkillID];

    private static SimSkillController.SkillConfig GetSkillConfig(SimMercAgentRegisters reg)
    {
        if (reg.Sim.GetAgentRegFromID(reg.CombatTargetID) is not { } target)
            return reg.SkillLoadout.GetEmptyAttackSkillConfig();
        var config = reg.SkillLoadout.GetAttackSkillConfig(target);
        if (reg.SkillLoadout.IsBasicAttackTriggeredByUser)
            config.IsUserTriggered = config.CastImmediate = true;
        return config;
    }

    private void SetupAttackSkillTiming(SimMercAgentRegisters reg)
    {
        LogSetup(reg);
        var config = GetSkillConfig(reg);
        var data = GetAttackSkill(reg).Data;
        _comboActive = true;
        _comboBreakTimers.Clear();
        int sum = 0;
        for (int i = 0; i < data.AnimDuration.Count; i++)
        {
            // Running sums, because the timers all fall together: blends of 400, 300 and 500 ms at
            // 50 ms a tick give 800, 1400 and 2400.
            sum += ToTimer(reg, data.GetBlendAnimDuration(i));
            _comboBreakTimers.Add(sum);
        }
        // A lone step ends a quarter early: 800 becomes 600.
        if (_comboBreakTimers.Count == 1)
            _comboBreakTimers[0] = sum - sum / 4;
        SetupSkillTimer(reg, data.ID);
        // Set before ExecuteSkill, which finishes the command and clears the flag if the loadout
        // lacks the skill; set afterwards, it would keep the command running.
        reg.UsingAttackSkill = true;
        ExecuteSkill(reg, config);
        reg.SkillLoadout.UseSkill(config);
        reg.Dest = reg.GetPosition();
    }

    protected override void UpdateExecute(SimMercAgentRegisters reg) =>
        reg.FaceType = reg.SkillLoadout.IsBasicAttackTriggeredByUser && !reg.HasTarget
            ? FacingTypes.FACE_STATIC
            : FacingTypes.FACE_COMBAT_TARGET;

    /// <summary>
    /// Leaves out the FINISH_SKILL event that the base class sends here.
    /// </summary>
    public override void FinishExecution(SimMercAgentRegisters reg) => ExecutionFinished(reg);

    protected override void ExecutionFinished(SimMercAgentRegisters reg)
    {
        // Still set when the command is cut off before its recovery has ended, so this test has to
        // come before the flag is cleared.
        if (reg.UsingAttackSkill)
            AbortCombo(reg);
        reg.MinAttackTimer = 0;
        reg.UsingAttackSkill = false;
        Halt(reg);
        reg.SkillLoadout.IsBasicAttackTriggeredByUser = false;
        reg.Sim.AgentController.RemoveAllPropertyEffectOrdersBySourceID(reg.AgentID);
    }

    private static void LogSetup(SimMercAgentRegisters reg)
    {
        var log = reg.Sim.LogController;
        if (!log.IsEnabled)
            return;
        var message = log.BeginOrderedMessage().Append("SetupAttackSkillTiming FOR ");
        reg.LogInfoToStringBuilder(message);
        log.LogMessage(message
            .Append(reg.AgentID).Append(" Attack? [").Append(reg.SkillLoadout.HasPendingBasicAttack())
            .Append("] Loop? [").Append(reg.SkillLoadout.HasPendingBasicAttackLoop()).Append(']'));
    }
}
