namespace Brask.Simulation;

// Setting position and facing directly, and pushing the agent.
public partial class SimAgentRegisters
{
    public void SetPosition(FIntVector2 position) => throw new NotImplementedException();

    public void UpdatePosition(FIntVector2 position, int speed) => throw new NotImplementedException();

    public virtual void SetFacing(FIntVector2 facing, bool instant) => throw new NotImplementedException();

    public void SetPositionAndFacing(FIntVector2 position, FIntVector2 facing) => throw new NotImplementedException();

    /// <summary>The player steers the agent: walls and gates still stop it.</summary>
    public void ManualSetPositionAndFacing(FIntVector2 position, FIntVector2 facing) => throw new NotImplementedException();

    public void UpdateOrientation(FInt x, FInt y) => throw new NotImplementedException();

    public void ApplyForwardForce(int force) => throw new NotImplementedException();

    public void ApplyForceTowards(FIntVector2 position) => throw new NotImplementedException();

    public void ApplyDirectionalForce(FIntVector2 force) => throw new NotImplementedException();

    public void ApplyForce(FIntVector2 source, int force) => throw new NotImplementedException();
}
