using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A castle as its view shows it: the state of each slot and talent, and the heroes in their places.</summary>
public sealed class CastleConfig
{
    private const int DEFAULT_HERO_SLOTS = 4;

    public CastleConfig(Castle castle, List<UserMercenary> heroes)
    {
        foreach (var slot in RecordContext.Current.Gamedata?.CastleTalentSlots.Items ?? [])
            SlotsById[slot.ID] = new() { Id = slot.ID };
        UpdateCastle(castle, heroes);
    }

    public Dictionary<int, TalentSlotConfig> SlotsById { get; } = [];

    /// <summary>The talents that the castle has unlocked.</summary>
    public Dictionary<string, TalentConfig> TalentsById { get; } = [];

    /// <summary>Of a talent in several slots the first one.</summary>
    public Dictionary<string, TalentSlotConfig> SlotByTalentId { get; } = [];

    /// <summary>Null for a place that is free.</summary>
    public Dictionary<int, UserMercenary?> EquippedMercenariesBySlotId { get; private set; } = [];

    /// <returns>The first places are always there, even if nobody stands in them.</returns>
    public static Dictionary<int, UserMercenary?> OrderEquippedMercenaries(Dictionary<int, string> heroIds, List<UserMercenary> heroes)
    {
        Dictionary<int, UserMercenary?> places = [];
        foreach (var (slot, id) in heroIds)
        {
            if (heroes.Find(hero => hero.ID == id) is { } hero)
                places[slot] = hero;
        }
        int count = RecordContext.Current.Gamedata?.Constants.GetIntConstant("default_player_castle_slots", DEFAULT_HERO_SLOTS) ?? DEFAULT_HERO_SLOTS;
        for (int slot = 0; slot < count; slot++)
            places.TryAdd(slot, null);
        return places;
    }

    public bool IsTalentEquipped(string talentId) => SlotByTalentId.ContainsKey(talentId);

    public void UpdateCastle(Castle castle, List<UserMercenary> heroes)
    {
        SlotByTalentId.Clear();
        foreach (var slot in SlotsById.Values)
        {
            slot.UpdateFromCastle(castle);
            if (slot.State == TalentSlotConfig.SlotState.Equipped)
                SlotByTalentId.TryAdd(slot.EquippedTalentId, slot);
        }
        foreach (string id in castle.Talents.Unlocked.Keys)
        {
            if (TalentsById.TryGetValue(id, out var talent))
                talent.UpdateFromCastle(castle);
            else
                TalentsById[id] = new(castle, id);
        }
        EquippedMercenariesBySlotId = OrderEquippedMercenaries(castle.MercenaryIds, heroes);
    }
}
