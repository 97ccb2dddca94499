using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A place for a hero or talent in a room of the castle.</summary>
public sealed record CastleTalentSlotsData
{
    [JsonProperty("id")] public int ID { get; init; }
    [JsonProperty("section")] public string Section { get; init; } = "";
    [JsonProperty("order")] public int Order { get; init; }
    [JsonProperty("req")] public List<string> AchievementRequirements { get; init; } = [];
    [JsonProperty("cost")] public int Cost { get; init; }

    /// <summary>0 holds a hero; the other types hold talents.</summary>
    [JsonProperty("type")] public int Type { get; init; }

    [JsonProperty("uipos")] public List<float> UIPosition { get; init; } = [];

    public string GetSlotTemplatePath() => $"Sarvik/3.0_CastleManagement/Old/TalentSlotPrefabs/pf_talent_slot_{Type}";

    public bool CanEquipTalent(CastleTalentData talentData) => Type == talentData.Slot;
}
