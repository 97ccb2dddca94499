using Brask.Pellam.Sim;
using Brask.Simulation;

namespace Brask;

/// <summary>Captures the simulation's complete state, for debugging.</summary>
public sealed class SimSnapshotManager(SimSystem simSystem)
{
    /// <param name="SnapshotBytes">What <see cref="SimManager.RestoreToSnapshot"/> takes.</param>
    public sealed record SnapshotInfo(int Tick, string SnapshotJson, byte[] SnapshotBytes);

    /// <summary>Only what <see cref="TakeSnapshot"/> was asked for; a battle takes none by itself.</summary>
    public List<SnapshotInfo> Snapshots { get; } = [];

    /// <summary>Refers to the live state, so it must be serialized before the simulation ticks again.</summary>
    public static SimSystemSnapshot CreateSnapshot(SimSystem sim) => new()
    {
        totalFixedUpdateCount = sim.TotalTicks,
        dungeonState = sim.Dungeon.CreateSnapshotData(),
        state = sim.CreateSnapshotData(),
        agentState = sim.AgentController.WorldState,
    };

    public static SimSystemSnapshot SnapshotSimSystemState(SimSystem sim) => CreateSnapshot(sim);

    public static string SnapshotSimSystemStateJson(SimSystem sim) => SimJson.Write(CreateSnapshot(sim));

    public void TakeSnapshot() =>
        Snapshots.Add(new(simSystem.TotalTicks, SnapshotSimSystemStateJson(simSystem), SimManager.CreateSnapshot(simSystem)));

    /// <summary>Runs after every simulation step. Snapshots are too costly to take here.</summary>
    public void UpdateTick(float stepLength)
    {
    }
}
