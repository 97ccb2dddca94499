/*
 * Lets a boss fight with ordinary attacks while it has a reachable target and no script is ready.
 */
namespace Brask.Simulation;

/// <summary>Fills the time while the scripted skills recharge.</summary>
public sealed class SimAIState_BossCombat : SimAIState
{
    public SimAIState_BossCombat()
    {
        Name = "BOSSCOM";
        AddCommand(new SimAICommand_MoveToTargetRange());
        AddCommand(new SimAICommand_UseAttackSkill());
        AddCommand(new SimAICommand_PostComboRandom());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active && reg.HasTarget && reg.CanReachTarget(SimCollisionFlags.NONE)
        && (!reg.SkillLoadout.HasBossSkills || reg.SkillLoadout.HasBossSkillCooldown());

    /// <summary>
    /// A script may become ready in mid-attack, so the state holds on until the attack skill has
    /// ended.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && !reg.UsingAttackSkill;
}
