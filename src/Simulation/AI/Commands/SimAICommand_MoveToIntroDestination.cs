/*
 * Sends the agent to the room's EntranceTargetPosition, unless the room is marked NoRunIn, and
 * halts it at the end.
 */
namespace Brask.Simulation;

/// <summary>Runs in from the room's entrance.</summary>
public sealed class SimAICommand_MoveToIntroDestination : SimAICommand
{
    public SimAICommand_MoveToIntroDestination() => Name = "MV2INTRO";

    public override bool CanExecute(SimMercAgentRegisters reg) => !GetRoom(reg).NoRunIn;

    /// <summary>
    /// The tolerance equals the move speed, so a faster agent counts as arrived from farther off
    /// and needn't hit the exact point.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) =>
        reg.ArrivedAt(GetRoom(reg).EntranceTargetPosition, (FInt)reg.MoveSpeed);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
    }

    public override void Execute(SimMercAgentRegisters reg) => reg.Dest = GetRoom(reg).EntranceTargetPosition;

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);
}
