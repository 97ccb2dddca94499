/*
 * Looks up heroes and talents in a castle's slots without changing them. GetSlotIdForTalentId,
 * GetSlotIdsForTalentId and IsTalentEquipped want the talent unlocked first, while GetTalentSlot,
 * GetAllEquippedSlotsForTalent and GetNumberOfTimesTalentIsEquipped look at the slots alone.
 * Choose between the two kinds with care, as they can differ for the same talent.
 */
namespace Brask.Client.Model;

/// <summary>Queries the slots of a castle. -1 means no such slot.</summary>
public static partial class CastleHelper
{
    public static int GetMercenarySlot(Castle castle, string mercenaryId) => FindSlot(castle.MercenaryIds, mercenaryId);

    public static int GetSlotIdForMercenaryId(Castle castle, string mercenaryId) => GetMercenarySlot(castle, mercenaryId);

    /// <summary>Also finds talents that the castle doesn't have unlocked.</summary>
    public static int GetTalentSlot(Castle castle, string talentId) => FindSlot(castle.Talents.Equipped, talentId);

    public static int GetSlotIdForTalentId(Castle castle, string talentId) =>
        IsUnlocked(castle, talentId) ? GetTalentSlot(castle, talentId) : -1;

    public static List<int> GetSlotIdsForTalentId(Castle castle, string talentId) =>
        IsUnlocked(castle, talentId) ? GetAllEquippedSlotsForTalent(castle, talentId) : [];

    /// <summary>Also finds talents that the castle doesn't have unlocked.</summary>
    public static List<int> GetAllEquippedSlotsForTalent(Castle castle, string talentId) =>
        [.. castle.Talents.Equipped.Where(slot => slot.Value == talentId).Select(slot => slot.Key)];

    /// <summary>
    /// Counts slots, unlocked talent or not: one that sits in slots 2 and 5 gives 2.
    /// </summary>
    public static int GetNumberOfTimesTalentIsEquipped(Castle castle, string talentId) =>
        castle.Talents.Equipped.Values.Count(id => id == talentId);

    public static bool IsTalentEquipped(Castle castle, string talentId) => GetSlotIdForTalentId(castle, talentId) != -1;

    public static bool HasMercenariesEquipped(Castle castle) => castle.MercenaryIds.Count > 0;

    /// <summary>
    /// An owned empty slot holds the empty id instead of being absent, so counting the entries
    /// wouldn't do.
    /// </summary>
    public static bool HasTalentsEquipped(Castle castle) => castle.Talents.Equipped.Values.Any(id => !CastleTalents.IsEmptyId(id));

    /// <returns>1 for a talent that isn't unlocked.</returns>
    public static int GetTalentLevel(Castle castle, string talentId) => castle.Talents.Unlocked.GetValueOrDefault(talentId, 1);

    private static bool IsUnlocked(Castle castle, string talentId) => castle.Talents.Unlocked.ContainsKey(talentId);

    /// <summary>
    /// Scans the values, since the dictionaries are keyed by slot. If several slots hold the id,
    /// the first one enumerated wins, which needn't be the lowest.
    /// </summary>
    private static int FindSlot(Dictionary<int, string> slots, string id)
    {
        foreach (var (slot, held) in slots)
        {
            if (held == id)
                return slot;
        }
        return -1;
    }
}
