namespace Brask.Simulation.Dungeon;

/// <summary>A change to an agent's stats, such as half its health.</summary>
public sealed class ModConfig : BaseDungeonConfig<ModConfig>
{
    [JsonProperty("i")]
    public string ID { get; set; } = "";

    [JsonProperty("v")]
    public int Value { get; set; }
}
