namespace Brask.Simulation.Dungeon;

/// <summary>A mission of the room and how far it has come.</summary>
public sealed class SimMission
{
    public SimMission(MissionConfig config, SimDungeon dungeon) => throw new NotImplementedException();

    public MissionConfig Config { get; }

    public List<SimObjective> Objectives { get; } = [];

    public int CompleteCount { get; private set; }

    public int TickCount { get; private set; }

    /// <summary>The time limit in ticks; 0 for none.</summary>
    public int Duration { get; }

    /// <summary>A schedule completed the mission.</summary>
    public bool Removed { get; set; }

    public void ProcessObjectives(int type, int value, SimDungeonRoom room) => throw new NotImplementedException();

    public bool IsComplete() => throw new NotImplementedException();

    public void CountDuration() => throw new NotImplementedException();

    public bool TimeExpired() => throw new NotImplementedException();

    public bool CanShowOnPopUp() => throw new NotImplementedException();

    public static bool ArrayContains(IReadOnlyList<int> list, int value) => throw new NotImplementedException();
}
