namespace Brask.Simulation.Dungeon;

public sealed partial class SimDungeonRoom
{
    /// <summary>The gates that block the team. The list is refilled by the next call.</summary>
    public List<SimGate> GetValidGates(int team) => throw new NotImplementedException();

    public void TriggerGate(SimGate gate) => throw new NotImplementedException();
}
