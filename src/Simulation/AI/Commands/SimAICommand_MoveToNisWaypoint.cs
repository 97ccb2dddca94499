/*
 * Takes the requested waypoint's position once, when it begins. Execute sets the done flag within
 * the base class's arrival distance of 200, and IsComplete reads only that flag.
 */
namespace Brask.Simulation;

/// <summary>Walks where a cinematic wants the agent, and reports its arrival.</summary>
public sealed class SimAICommand_MoveToNisWaypoint : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToNisWaypoint() => Name = "NISWAY";

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.IsNisMoveRequested();

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.IsNisMoveDone();

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        reg.Dest = GetNextWaypoint(reg);
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (ArrivedAt(reg))
            reg.SetNisMoveDone(true);
    }

    protected override FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg)
    {
        var waypoints = GetRoom(reg).Waypoints;
        int index = reg.NisMoveWaypoint();
        // An index outside the room's list gives the agent's own position, so the move is reported
        // done instead of failing.
        return index >= 0 && index < waypoints.Count ? waypoints[index].Position : reg.GetPosition();
    }
}
