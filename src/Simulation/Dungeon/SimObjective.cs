namespace Brask.Simulation.Dungeon;

/// <summary>One thing to do for a mission, counted report by report.</summary>
public sealed class SimObjective
{
    public SimObjective(ObjectiveConfig config, SimDungeon dungeon) => throw new NotImplementedException();

    [JsonIgnore]
    public SimDungeon Dungeon { get; }

    public ObjectiveConfig Config { get; }

    public int ObjectiveCount { get; private set; }

    public int ObjectiveTarget { get; }

    public bool CanAddObjective(int type, int value) => throw new NotImplementedException();

    public void AddObjectiveCount(int count) => throw new NotImplementedException();

    public bool IsComplete() => throw new NotImplementedException();

    public bool CanShowOnPopup() => throw new NotImplementedException();

    /// <summary>Progress as players read it; for survival the time left.</summary>
    [JsonIgnore]
    public string ObjectiveCountString => throw new NotImplementedException();
}
