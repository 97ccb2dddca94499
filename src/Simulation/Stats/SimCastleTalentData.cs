namespace Brask.Simulation;

/// <summary>A talent of a castle's defenders or attackers.</summary>
public sealed record SimCastleTalentData
{
    public const string TALENT_TEMPLATE = "template";
    public const string TALENT_PROPERTYEFFECT = "propertyeffect";
    public const string TALENT_SKILL = "skill";

    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("tt")] public string TalentParseType { get; init; } = "";
    [JsonProperty("dids")] public List<string> DataIDs { get; init; } = [];
    [JsonProperty("aff")] public bool ParseAffinity { get; init; }
    [JsonProperty("tis")] public List<int> Templates { get; init; } = [];
    [JsonProperty("tct")] public int TemplateCount { get; init; }
    [JsonProperty("lvl")] public bool UseTalentLevel { get; init; }

    /// <summary>Such as "atk:10,hp:5".</summary>
    [JsonProperty("modlv")] public string ModsByLevelString { get; init; } = "";

    public List<SimMercenaryMod> ModsByLevel(int level, int offset) => throw new NotImplementedException();
}
