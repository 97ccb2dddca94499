/*
 * Works out whether a slot or talent is locked, buyable or owned, from the castle, the game tables
 * and the player's achievements in RecordContext.Current. Slot states for talents and heroes both
 * go through GetSlotState and differ only in how they tell that a slot is filled.
 */
using Brask.Sarvik.UI;

namespace Brask.Client.Model;

// Slots and talents are bought, once the player has the achievements that they ask for.
public static partial class CastleHelper
{
    /// <summary>
    /// Stricter than GetSlotState, which takes ownership alone: here the slot's achievements must
    /// be met too.
    /// </summary>
    public static bool IsSlotUnlocked(Castle castle, int slotId) => castle.Talents.Equipped.ContainsKey(slotId) && CanBuySlot(slotId);

    /// <summary>
    /// The unlock check has to come first: it proves that the key exists, so the indexer can't
    /// throw.
    /// </summary>
    public static bool IsSlotEmpty(Castle castle, int slotId) =>
        IsSlotUnlocked(castle, slotId) && CastleTalents.IsEmptyId(castle.Talents.Equipped[slotId]);

    public static TalentSlotConfig.SlotState GetTalentSlotState(Castle castle, int slotId) =>
        GetSlotState(castle, slotId, isFilled: castle.Talents.FindEquipped(slotId) != null);

    /// <summary>
    /// The hero comes from MercenaryIds, but ownership from Talents.Equipped, so a hero in a slot
    /// missing there doesn't make it Equipped.
    /// </summary>
    public static TalentSlotConfig.SlotState GetMercenarySlotState(Castle castle, int slotId) =>
        GetSlotState(castle, slotId, isFilled: castle.MercenaryIds.ContainsKey(slotId));

    public static TalentConfig.State GetTalentState(Castle castle, string talentId)
    {
        if (IsUnlocked(castle, talentId))
            return TalentConfig.State.Available;
        var requirements = RecordContext.Current.Gamedata?.CastleTalents.FindByPK(talentId)?.AchievementRequirements ?? [];
        return AreMet(requirements) ? TalentConfig.State.Buy : TalentConfig.State.Locked;
    }

    /// <returns>The last level that the player has the achievements for; 0 for a talent that isn't unlocked.</returns>
    public static int GetTalentMaxLevelUnlocked(Castle castle, string talentId) => IsUnlocked(castle, talentId)
        ? RecordContext.Current.Gamedata?.CastleTalents.FindByPK(talentId)?.LevelRequirements.LastOrDefault(level => AreMet(level.Value)).Key ?? 0
        : 0;

    // Slots for heroes are owned like those for talents.
    private static TalentSlotConfig.SlotState GetSlotState(Castle castle, int slotId, bool isFilled)
    {
        // Ownership is checked before achievements, so an owned slot is never shown as Buy or
        // Locked.
        if (castle.Talents.Equipped.ContainsKey(slotId))
            return isFilled ? TalentSlotConfig.SlotState.Equipped : TalentSlotConfig.SlotState.Empty;
        return CanBuySlot(slotId) ? TalentSlotConfig.SlotState.Buy : TalentSlotConfig.SlotState.Locked;
    }

    /// <summary>
    /// False while the tables aren't loaded or don't know the slot.
    /// </summary>
    private static bool CanBuySlot(int slotId) =>
        RecordContext.Current.Gamedata?.CastleTalentSlots.FindByPK(slotId) is { } slot && AreMet(slot.AchievementRequirements);

    /// <summary>
    /// True for an empty list, so whatever asks for no achievements can be bought at once.
    /// </summary>
    private static bool AreMet(List<string> achievements) =>
        achievements.TrueForAll(id => RecordContext.Current.IsAchievementUnlocked(id));
}
