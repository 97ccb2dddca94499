/*
 * Counts reports toward one mission goal and tells when it is reached. A caller asks
 * CanAddObjective whether a report fits and then passes its amount to AddObjectiveCount, which
 * doesn't check the match itself. IsComplete and ObjectiveCountString are worked out from the
 * count on each call.
 */
using System.Globalization;

namespace Brask.Simulation.Dungeon;

/// <summary>One thing to do for a mission, counted report by report.</summary>
public sealed class SimObjective(ObjectiveConfig config, SimDungeon dungeon)
{
    private const int AnyTarget = -1;

    [JsonIgnore]
    public SimDungeon Dungeon { get; } = dungeon;

    public ObjectiveConfig Config { get; } = config;

    public int ObjectiveCount { get; private set; }

    /// <summary>
    /// Survival goals are authored in milliseconds but counted in ticks, so their target is
    /// converted once here.
    /// </summary>
    public int ObjectiveTarget { get; } =
        config.ObjType == SimDungeon.MISSION_SURIVE ? dungeon.Sim.MsToTicks(config.Value) : config.Value;

    public bool CanAddObjective(int type, int value) =>
        type == Config.ObjType && (value == Config.Target || Config.Target == AnyTarget);

    public void AddObjectiveCount(int count)
    {
        // The last report may overshoot: at 9 of 10, a count of 5 gives 14, and later reports are
        // dropped. MISSION_NULL counts without a limit.
        if (Config.ObjType == SimDungeon.MISSION_NULL || ObjectiveCount < ObjectiveTarget)
            ObjectiveCount += count;
    }

    public bool IsComplete() => Config.ObjType != SimDungeon.MISSION_NULL && ObjectiveCount >= ObjectiveTarget;

    public bool CanShowOnPopup() => !string.IsNullOrEmpty(Config.LocText) && Config.ShowOnHUDPopup;

    /// <summary>Progress as players read it; for survival the time left.</summary>
    [JsonIgnore]
    public string ObjectiveCountString
    {
        get
        {
            if (Config.ObjType != SimDungeon.MISSION_SURIVE)
                return ObjectiveCount.ToString(CultureInfo.InvariantCulture);

            // With 125 seconds left this reads 2:05.
            int seconds = Dungeon.Sim.TicksToSeconds(ObjectiveTarget - ObjectiveCount);
            return string.Create(CultureInfo.InvariantCulture, $"{seconds / 60 % 60}:{seconds % 60:D2}");
        }
    }
}
