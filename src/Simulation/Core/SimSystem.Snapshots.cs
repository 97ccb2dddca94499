using Brask.Pellam;

namespace Brask.Simulation;

public sealed partial class SimSystem
{
    public State CreateSnapshotData()
    {
        _state.TeamTarget = AITargetController.TeamTarget;
        return _state;
    }

    /// <summary>
    /// Takes over the players and agents of a snapshot of this very tick. Another tick is refused, because the dungeon and
    /// the random numbers can't be rewound in place: <see cref="SimManager.RestoreToSnapshot"/> does that.
    /// </summary>
    public void RestoreFromSnapshot(SimSystemSnapshot? snapshot)
    {
        if (snapshot is null)
            return;
        if (snapshot.totalFixedUpdateCount != TotalTicks || TickInProgress())
        {
            LogManager.LogError($"A battle at tick {TotalTicks} can't be restored in place to tick {snapshot.totalFixedUpdateCount}", LogChannel.GAMEPLAY);
            return;
        }
        if (snapshot.state is not null)
            SimJson.Fill(_state, SimJson.Write(snapshot.state));
        if (snapshot.agentState is not null)
            AgentController.RestoreFromSnapshot(snapshot.agentState, this);
        EventManager.EndFrame();
    }
}
