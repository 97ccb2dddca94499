/*
 * Moves the agent to a place from which the next pending skill can be cast. MovingToSkill is true
 * from begin to finish, and Execute works out the destination anew, so a change of the pending
 * skill is followed.
 */
namespace Brask.Simulation;

/// <summary>Walks until the next waiting cast is in range.</summary>
public sealed class SimAICommand_MoveToSkill : SimAICommand
{
    public SimAICommand_MoveToSkill() => Name = "MV2SKL";

    /// <summary>
    /// Compares with the same clamped place that Execute walks to; testing against another point
    /// could keep the command from ending on arrival.
    /// </summary>
    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.SkillLoadout.GetNextPendingSkill() is { } config && !reg.ArrivedAt(FindDestination(reg, config), 0);

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.MovingToSkill = true;
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (reg.SkillLoadout.GetNextPendingSkill() is { } config)
            reg.Dest = FindDestination(reg, config);
    }

    public override void FinishExecution(SimMercAgentRegisters reg)
    {
        reg.MovingToSkill = false;
        Halt(reg);
    }

    private static FIntVector2 FindDestination(SimMercAgentRegisters reg, SimSkillController.SkillConfig config) =>
        Clamp(reg, reg.SkillLoadout.GetPositionInSkillRange(config));
}
