namespace Brask.Simulation;

// Steps and facing of a fighting agent.
public partial class SimMercAgentRegisters
{
    public override void SetFacing(FIntVector2 facing, bool instant) => throw new NotImplementedException();

    public override void CalculateVelocity() => throw new NotImplementedException();

    public override void ExecuteFacing() => throw new NotImplementedException();
}
