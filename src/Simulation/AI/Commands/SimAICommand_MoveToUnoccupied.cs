namespace Brask.Simulation;

/// <summary>Steps out of a crowded place.</summary>
public sealed class SimAICommand_MoveToUnoccupied : SimAICommand
{
    /// <summary>A wall or somebody heavy may keep the agent off the free place for good, and on the way it doesn't fight.</summary>
    private const int TimeOutSeconds = 2;

    private int timeOutTick;

    public SimAICommand_MoveToUnoccupied() => Name = "MV2UN";

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        !reg.RestrictedMovement() && reg.CurrentSpeed <= 0 && IsOccupied(reg, reg.GetPosition());

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.ArrivedAt(reg.Dest, 0) || reg.Sim.TotalTicks >= timeOutTick;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        timeOutTick = reg.Sim.TotalTicks + reg.Sim.SecondsToTicks(TimeOutSeconds);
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
