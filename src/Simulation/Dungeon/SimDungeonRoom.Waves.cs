namespace Brask.Simulation.Dungeon;

// Waves: built with the battle, started by schedules, cleared by the party.
public sealed partial class SimDungeonRoom
{
    public void InitWaves() => throw new NotImplementedException();
}
