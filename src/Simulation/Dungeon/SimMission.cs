/*
 * Counts reports from the room toward the mission's objectives and tells the room about progress.
 * ProcessObjectives passes a report to each open objective, and the mission is complete once as
 * many have finished as it has. Time is counted separately through CountDuration and TimeExpired,
 * which leave completion untouched.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A mission of the room and how far it has come.</summary>
public sealed class SimMission
{
    private const int ObjectiveNumberFactor = 100;

    public SimMission(MissionConfig config, SimDungeon dungeon)
    {
        Config = config;
        Duration = dungeon.Sim.MsToTicks(config.MissionTimeLimit);
        foreach (var objective in config.Objectives)
            Objectives.Add(new(objective, dungeon));
    }

    public MissionConfig Config { get; }

    public List<SimObjective> Objectives { get; } = [];

    public int CompleteCount { get; private set; }

    public int TickCount { get; private set; }

    /// <summary>The time limit in ticks; 0 for none.</summary>
    public int Duration { get; }

    /// <summary>A schedule completed the mission.</summary>
    public bool Removed { get; set; }

    public void ProcessObjectives(int type, int value, SimDungeonRoom room)
    {
        // A mission without objectives is complete from the start, as 0 >= 0, and ignores reports.
        if (IsComplete())
            return;

        foreach (var objective in Objectives)
        {
            // Finished objectives are skipped, so each raises CompleteCount only once. One report
            // can count for several objectives.
            if (objective.IsComplete() || !TryGetCount(objective, type, value, out int count))
                continue;
            objective.AddObjectiveCount(count);
            room.OnObjectiveUpdate();
            if (!objective.IsComplete())
                continue;
            // Packs both indices into one number: mission 3, objective 2 gives 302. Objective
            // indices must stay below 100 to keep it unique. During this call IsComplete is still
            // false, even for the last objective, because CompleteCount rises afterwards.
            room.OnObjectiveComplete(Config.Index * ObjectiveNumberFactor + objective.Config.Index);
            CompleteCount++;
        }
    }

    public bool IsComplete() => CompleteCount >= Objectives.Count;

    /// <summary>
    /// Duration is in ticks, so this has to be called once per tick for the limit to hold.
    /// </summary>
    public void CountDuration() => TickCount++;

    public bool TimeExpired() => Duration >= 1 && TickCount >= Duration;

    public bool CanShowOnPopUp() => !string.IsNullOrEmpty(Config.LocStatus) && Config.ShowOnUI;

    public static bool ArrayContains(int[] list, int value) => Array.IndexOf(list, value) >= 0;

    /// <summary>Most reports count once; gained mana counts by its amount.</summary>
    private static bool TryGetCount(SimObjective objective, int type, int value, out int count)
    {
        // For these types the value is the amount and CanAddObjective isn't asked: a report of 25
        // adds 25. Otherwise CanAddObjective decides whether the value fits, and the report adds
        // 1.
        bool addsValue = type == objective.Config.ObjType && ArrayContains(SimDungeon.MISSION_ADD_VALUE_AS_COUNT, type);
        count = addsValue ? value : 1;
        return addsValue || objective.CanAddObjective(type, value);
    }
}
