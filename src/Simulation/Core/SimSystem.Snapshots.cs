namespace Brask.Simulation;

public sealed partial class SimSystem
{
    public State CreateSnapshotData()
    {
        _state.TeamTarget = AITargetController.TeamTarget;
        return _state;
    }

    public void RestoreFromSnapshot(SimSystemSnapshot? snapshot)
    {
        if (snapshot is null)
            return;
        _paused = true;
        while (TickInProgress())
            UpdateTick();
        if (snapshot.state is not null)
            SimJson.Fill(_state, SimJson.Write(snapshot.state));
        serializedCommands.Clear();
        for (int tick = snapshot.totalFixedUpdateCount; tick < TotalTicks; tick++)
            ForgetCommandsOfTick(tick);
        if (snapshot.totalFixedUpdateCount < TotalTicks)
            ShouldTick = true;
        _totalFixedUpdateCount = snapshot.totalFixedUpdateCount;
        if (snapshot.agentState is not null)
            AgentController.RestoreFromSnapshot(snapshot.agentState, this);
        EventManager.EndFrame();
        _paused = false;
    }
}
