namespace Brask.Simulation.Dungeon;

/// <summary>A row of the dungeon table: the rooms themselves are JSON text.</summary>
public sealed class SimDungeonModel
{
    [JsonProperty("id")]
    public string? DungeonID { get; set; }

    [JsonProperty("json")]
    public string? JSON { get; set; }

    public static SimDungeonModel CreateDungeonModel(string id, string json) => new() { DungeonID = id, JSON = json };

    public override string ToString() => $"DungeonModelConfig - ID: {DungeonID}\n{JSON}";
}
