using Brask.Client.Gamedata;
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>One loot drop that the server prepared for a battle.</summary>
public sealed class LootInfo
{
    /// <summary>In a siege, the castle section whose clearing grants the loot.</summary>
    [JsonProperty("id")] public string Id = "";

    /// <summary>Item ids with their counts.</summary>
    [JsonProperty("items")] public List<GamedataKeyValueStringInteger> Items = [];
}
