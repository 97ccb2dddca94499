using Newtonsoft.Json;

namespace Brask.Server;

/// <summary>What a player starts with, as content/server writes it. Heroes are "id:level:stars:rarity", talismans "id:stars:rarity".</summary>
internal sealed record PlayerTemplate
{
    public int Level { get; init; } = 1;
    public List<string> Heroes { get; init; } = [];

    /// <summary>The party, as indexes into <see cref="Heroes"/>.</summary>
    public List<int> Party { get; init; } = [];

    public Dictionary<string, int> Currencies { get; init; } = [];
    public Dictionary<string, int> Items { get; init; } = [];
    public List<string> Talismans { get; init; } = [];

    /// <summary>Which of the <see cref="Talismans"/> each hero wears.</summary>
    public Dictionary<string, List<string>> Worn { get; init; } = [];

    /// <summary>The completed achievements.</summary>
    public List<string> Completed { get; init; } = [];

    public CastleTemplate Castle { get; init; } = new();
    [JsonProperty("hero_slots")] public int HeroSlots { get; init; }
    [JsonProperty("talisman_slots")] public int TalismanSlots { get; init; }

    public sealed record CastleTemplate
    {
        public string Name { get; init; } = "";
        public List<string> Defenders { get; init; } = [];
    }
}
