namespace Brask.Simulation.Dungeon;

/// <summary>An object to touch or to break.</summary>
public sealed class InteractableConfig : BaseDungeonConfig<InteractableConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("x")]
    public int PosX { get; set; }

    [JsonProperty("y")]
    public int PosY { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }

    [JsonProperty("p")]
    public string DataID { get; set; } = "";

    [JsonProperty("s")]
    public int InteractableType { get; set; }

    [JsonProperty("f")]
    public int Schedule { get; set; }

    [JsonProperty("g")]
    public int ScheduleValue { get; set; }

    [JsonProperty("d")]
    public bool Destroy { get; set; } = true;

    [JsonProperty("o")]
    public bool LeaderOnly { get; set; }

    /// <summary>-1 for no limit.</summary>
    [JsonProperty("z")]
    public int TriggerCount { get; set; } = 1;

    /// <summary>The playfield's collision object that goes with it.</summary>
    [JsonProperty("c")]
    public int CollisionObject { get; set; }

    [JsonProperty("l")]
    public int Level { get; set; } = 1;

    [JsonProperty("e")]
    public int Evo { get; set; } = 1;

    [JsonProperty("r")]
    public int Rarity { get; set; } = 1;

    [JsonProperty("at")]
    public bool CanAutoTarget { get; set; }

    /// <summary>Only as many of these are kept as the battle has loot.</summary>
    [JsonProperty("hl")]
    public bool HasLoot { get; set; }

    [JsonProperty("ls")]
    public int LifeSpan { get; set; }

    [JsonProperty("LootIndex")]
    public int LootIndex { get; set; }
}
