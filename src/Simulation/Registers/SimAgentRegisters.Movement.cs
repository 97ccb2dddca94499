namespace Brask.Simulation;

// The agent's step: velocity, facing, position, and the events that tell of them.
public partial class SimAgentRegisters
{
    public bool ArrivedAt(FIntVector2 pos, int minDist) => throw new NotImplementedException();

    public bool ArrivedAt(FIntVector2 pos, FInt minDist) => throw new NotImplementedException();

    public bool RestrictedMovement() => MoveSpeed < 1;

    public void CalculateMove(FInt destX, FInt destY, int spd) => throw new NotImplementedException();

    public void CalculateSeparateVelocity() => throw new NotImplementedException();

    public void CalculateForceVelocity() => throw new NotImplementedException();

    public virtual void CalculateVelocity() => throw new NotImplementedException();

    public void ResolveVelocity() => throw new NotImplementedException();

    public virtual void ExecuteFacing() => throw new NotImplementedException();

    public void SendMoveEvent() => throw new NotImplementedException();

    public void SendOrientationEvent() => throw new NotImplementedException();

    public void SendEndMovementEvent() => throw new NotImplementedException();
}
