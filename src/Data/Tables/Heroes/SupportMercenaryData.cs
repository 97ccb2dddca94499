using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A support hero that belongs to no player; the server names it by an id with "bot_" in front.</summary>
public sealed record SupportMercenaryData
{
    [JsonProperty("bot_id")] public string Id { get; init; } = "";
    [JsonProperty("merc_id")] public string MercenaryId { get; init; } = "";
    [JsonProperty("evo")] public int Evo { get; init; }
    [JsonProperty("rarity")] public int Rarity { get; init; }
    [JsonProperty("lvl")] public int Level { get; init; }
}
