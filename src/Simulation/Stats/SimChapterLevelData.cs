namespace Brask.Simulation;

/// <summary>A campaign level: its dungeon and its time limit in seconds.</summary>
public sealed record SimChapterLevelData
{
    [JsonProperty("dng")] public string DungeonId { get; init; } = "";
    [JsonProperty("tl")] public int TimeLimit { get; init; }
}
