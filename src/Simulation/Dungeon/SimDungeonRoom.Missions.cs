namespace Brask.Simulation.Dungeon;

// Missions count the room's reports and decide the battle.
public sealed partial class SimDungeonRoom
{
    public void ProcessObjectives(int type, int value) => throw new NotImplementedException();

    public void OnObjectiveComplete(int number) => throw new NotImplementedException();

    public void OnObjectiveUpdate() => throw new NotImplementedException();

    public void OnBossHealthChange(int before, int after, int maximum) => throw new NotImplementedException();

    public void ClearMissions() => throw new NotImplementedException();
}
