namespace Brask.Simulation.Dungeon;

/// <summary>One thing to do for a mission.</summary>
public sealed class ObjectiveConfig : BaseDungeonConfig<ObjectiveConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("o")]
    public int ObjType { get; set; }

    /// <summary>Which reports count; -1 for all. For a boss's health: the percentage.</summary>
    [JsonProperty("t")]
    public int Target { get; set; }

    /// <summary>How many reports complete it. For survival: milliseconds.</summary>
    [JsonProperty("v")]
    public int Value { get; set; }

    [JsonProperty("l")]
    public string? LocText { get; set; }

    [JsonProperty("s")]
    public bool ShowOnHUDPopup { get; set; } = true;
}
