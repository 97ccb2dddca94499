using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A player's castle.</summary>
public sealed class Castle
{
    [JsonProperty("talents")] public CastleTalents Talents { get; set; } = new();

    /// <summary>The heroes that stand in the slots.</summary>
    [JsonProperty("equipped_mercenary_ids")] public Dictionary<int, string> MercenaryIds { get; set; } = [];

    /// <summary>The Unix timestamp until which it can't be besieged.</summary>
    [JsonProperty("shield")] public double ShieldEnd { get; set; }

    /// <summary>The might that the server computed last.</summary>
    [JsonProperty("might")] public int averageMight { get; set; }

    /// <summary>What the player chose for a room.</summary>
    public Dictionary<string, SectionStat> SectionStats { get; set; } = [];

    /// <summary>Empty while the player hasn't given one.</summary>
    [JsonProperty("name")] public string CastleName { get; set; } = "";

    /// <summary>A deep copy for editing, without shield or might.</summary>
    public Castle Clone() => new()
    {
        Talents = Talents.Clone(),
        MercenaryIds = new(MercenaryIds),
        SectionStats = SectionStats.ToDictionary(room => room.Key, room => new SectionStat(room.Value.AffinityOverride)),
        CastleName = CastleName,
    };
}
