namespace Brask.Simulation;

/// <summary>Steps out of a crowded place.</summary>
public sealed class SimAICommand_MoveToUnoccupied : SimAICommand
{
    /// <summary>A wall, or something to break, may hold the agent off the place's very middle.</summary>
    private static readonly FInt nearEnough = (FInt)10;

    public SimAICommand_MoveToUnoccupied() => Name = "MV2UN";

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        !reg.RestrictedMovement() && reg.CurrentSpeed <= 0 && IsOccupied(reg, reg.GetPosition());

    public override bool IsComplete(SimMercAgentRegisters reg) =>
        reg.ArrivedAt(reg.Dest, 0) || (reg.ArrivedAt(reg.Dest, nearEnough) && !IsOccupied(reg, reg.GetPosition()));

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        FindPlace(reg);
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (IsOccupied(reg, reg.Dest))
            FindPlace(reg);
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);

    private static void FindPlace(SimMercAgentRegisters reg) =>
        reg.Dest = Clamp(reg, reg.Sim.AIWorld.SearchForUnoccupiedWorldPos(reg, reg.GetPosition()));
}
