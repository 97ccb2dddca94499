/*
 * Describes a mission by its start schedule, its objectives, the ways it can end and its texts and
 * display switches. CreateDefaultBossMission builds one in code instead of reading it from JSON.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A mission: complete when all its objectives are.</summary>
public sealed class MissionConfig : BaseDungeonConfig<MissionConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("sr")]
    public int SortIndex { get; set; }

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    /// <summary>Completes the mission whatever its objectives say, without deciding the battle.</summary>
    [JsonProperty("a")]
    public int CompleteSchedule { get; set; } = SimDungeon.SCHEDULE_NULL;

    [JsonProperty("b")]
    public int CompleteScheduleValue { get; set; }

    /// <summary>Milliseconds until the battle is lost; 0 for no limit.</summary>
    [JsonProperty("m")]
    public int MissionTimeLimit { get; set; }

    [JsonProperty("w")]
    public bool WinOnComplete { get; set; }

    [JsonProperty("d")]
    public bool DefeatOnComplete { get; set; }

    [JsonProperty("u")]
    public bool ShowOnUI { get; set; }

    [JsonProperty("y")]
    public bool HideOnIntroUI { get; set; }

    /// <summary>
    /// Starts empty because Json.NET, by default, adds the entries it reads to the list already
    /// present; a filled default would stay in front of them, and Clone would duplicate it.
    /// </summary>
    [JsonProperty("o")]
    public List<ObjectiveConfig> Objectives { get; set; } = [];

    [JsonProperty("l")]
    public string? LocTitle { get; set; }

    [JsonProperty("ls")]
    public string? LocStatus { get; set; }

    [JsonProperty("lf")]
    public string? LocDefeat { get; set; }

    [JsonProperty("h")]
    public bool ShowHudUpdate { get; set; } = true;

    public static MissionConfig CreateDefaultBossMission() => new()
    {
        WinOnComplete = true,
        Objectives =
        [
            new ObjectiveConfig
            {
                // Target limits the reports to bosses and Value asks for one, so the first
                // eliminated boss completes the only objective, with it the mission and, through
                // WinOnComplete, the battle.
                ObjType = SimDungeon.MISSION_ELIMINATE,
                Target = (int)AITypes.BOSS,
                Value = 1,
            },
        ],
    };
}
