namespace Brask.Simulation.Dungeon;

/// <summary>A friend to escort or to defend.</summary>
public sealed class EscortConfig : BaseDungeonConfig<EscortConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("id")]
    public string MercID { get; set; } = "";

    [JsonProperty("l")]
    public int Level { get; set; } = 1;

    [JsonProperty("v")]
    public int Evo { get; set; } = 1;

    [JsonProperty("r")]
    public int Rarity { get; set; } = 1;

    [JsonProperty("p")]
    public bool PerfectEvo { get; set; }

    [JsonProperty("x")]
    public int SpawnX { get; set; }

    [JsonProperty("y")]
    public int SpawnY { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("d")]
    public int ScheduleValue { get; set; }

    [JsonProperty("o")]
    public int ObjectiveIndex { get; set; }

    /// <summary>An agent saved under this tag in an earlier room comes back instead of a new one.</summary>
    [JsonProperty("t")]
    public string? Tag { get; set; }

    /// <summary>The agent follows into the next room.</summary>
    [JsonProperty("ps")]
    public bool Persist { get; set; }

    [JsonProperty("rn")]
    public int EscortRange { get; set; }

    /// <summary>Index into the escort type names.</summary>
    [JsonProperty("et")]
    public int EscortType { get; set; }

    [JsonProperty("cs")]
    public int ClearSchedule { get; set; } = SimDungeon.SCHEDULE_NULL;

    [JsonProperty("csv")]
    public int ClearScheduleValue { get; set; }

    [JsonProperty("m")]
    public List<ModConfig> Mods { get; set; } = [];

    [JsonProperty("ta")]
    public int TargetingStyle { get; set; }
}
