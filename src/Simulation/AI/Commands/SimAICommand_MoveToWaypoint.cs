/*
 * Serves as the base for commands that walk by waypoints: a subclass says where to go through
 * GetNextWaypoint, and this class turns the answer into Dest. Execute asks for the next waypoint
 * only after arrival, by default within 200 of Dest.
 */
namespace Brask.Simulation;

/// <summary>Walks along the room's waypoints. By itself it has nowhere to go.</summary>
public class SimAICommand_MoveToWaypoint : SimAICommand
{
    private const int ArrivalDistance = 200;

    public SimAICommand_MoveToWaypoint() => Name = "MV2WAY";

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.IsSteeredByHand;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        reg.Dest = GetNextWaypoint(reg);
        // When the way to the first waypoint is blocked, the agent heads for the closest one on
        // its path instead.
        if (!reg.CanReach(reg.Dest, SimCollisionFlags.NONE))
            reg.Dest = GetRoom(reg).FindClosestWaypointPos(reg.GetPosition(), reg.WaypointPathID);
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (!ArrivedAt(reg))
            return;
        var next = GetNextWaypoint(reg);
        // If the next waypoint can't be reached, Dest stays as it is and the question is put again
        // on the next call.
        if (reg.CanReach(next, SimCollisionFlags.NONE))
            reg.Dest = next;
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);

    protected virtual FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg) => reg.GetPosition();

    protected virtual bool ArrivedAt(SimMercAgentRegisters reg) => reg.ArrivedAt(reg.Dest, (FInt)ArrivalDistance);
}
