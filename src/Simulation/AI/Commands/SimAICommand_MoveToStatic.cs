/*
 * Sets speed and facing but leaves Dest alone, and runs while StaticMoveTimer is above 0 and no
 * basic attack is pending.
 */
namespace Brask.Simulation;

/// <summary>The player steers; the move commands themselves place the agent.</summary>
public sealed class SimAICommand_MoveToStatic : SimAICommand
{
    public SimAICommand_MoveToStatic() => Name = "MV2STAT";

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.SkillLoadout.HasPendingBasicAttack() && reg.StaticMoveTimer > 0;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_VELOCITY;
    }

    /// <summary>
    /// A pending basic attack can end the command with time left; without the reset it could start
    /// again after the attack.
    /// </summary>
    public override void FinishExecution(SimMercAgentRegisters reg) => reg.StaticMoveTimer = 0;
}
