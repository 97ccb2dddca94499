using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The talents that defend a castle.</summary>
public sealed class CastleTalents
{
    /// <summary>The levels of the talents that the player has.</summary>
    [JsonProperty("unlocked")] public Dictionary<string, int> Unlocked { get; set; } = [];

    /// <summary>
    /// All slots that the player owns, those for heroes too, with the talents in them. An empty one holds the id that
    /// <see cref="IsEmptyId"/> knows.
    /// </summary>
    [JsonProperty("equipped")] public Dictionary<int, string> Equipped { get; set; } = [];

    public static bool IsEmptyId(string talentId) =>
        talentId == RecordContext.Current.Gamedata?.Constants.GetStringConstant("empty_talent_slot_id", null);

    /// <returns>The id of the talent in the slot; null for an empty slot and for one that the player doesn't own.</returns>
    public string? FindEquipped(int slotId) => Equipped.TryGetValue(slotId, out string? id) && !IsEmptyId(id) ? id : null;

    public CastleTalents Clone() => new() { Unlocked = new(Unlocked), Equipped = new(Equipped) };
}
