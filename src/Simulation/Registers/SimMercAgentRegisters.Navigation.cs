namespace Brask.Simulation;

// Where the leader should go next, what can be reached, and moves of cinematics.
public partial class SimMercAgentRegisters
{
    private bool nisMoveRequested;
    private bool nisMoveDone;
    private int nisMoveWaypoint = -1;

    public int NisMoveWaypoint() => nisMoveWaypoint;

    public bool IsNisMoveRequested() => nisMoveRequested;

    public bool IsNisMoveDone() => nisMoveDone;

    public void SetNisMoveRequested(bool state, int waypoint) => throw new NotImplementedException();

    public void SetNisMoveDone(bool state) => throw new NotImplementedException();

    public void ExecuteLeaderNavigation() => throw new NotImplementedException();

    public bool CanReach(FIntVector2 destination, SimCollisionFlags flags) => throw new NotImplementedException();

    public bool CanReach(SimAgentRegisters? target, SimCollisionFlags flags) => throw new NotImplementedException();

    public bool CanReachTarget(SimCollisionFlags flags) => throw new NotImplementedException();

    public bool CanReachLeader() => throw new NotImplementedException();
}
