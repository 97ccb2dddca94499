/*
 * Checks and applies what a player arranges in his castle: defenders, talents and the rooms'
 * affinities. A slot is owned when Talents.Equipped has its ID as a key, even if it holds only the
 * empty talent; a talent is unlocked when Talents.Unlocked has its ID, with its level as the
 * value. The setters don't update the stored might, so Rate has to be called after the last
 * change.
 */
using Brask.Sarvik;

namespace Brask.Server;

/// <summary>What may stand where in a player's castle.</summary>
internal sealed class CastleRules(Player player)
{
    /// <summary>
    /// Defenders' slots are rows of the same table as talent slots, and are owned in the same way.
    /// </summary>
    public const int HeroSlotType = 0;

    private Castle Castle => player.Castle;

    private GamedataWrapper Tables => player.Call.Tables;

    public string EmptyTalentId => Tables.Constants.GetStringConstant("empty_talent_slot_id", null) ?? "";

    public List<CastleSectionData> OpenRooms => Tables.CastleSections.Items.FindAll(room => room.LevelRequirement <= player.Stat.Level);

    /// <summary>
    /// IDs for which the player has no hero are left out.
    /// </summary>
    public List<UserMercenary> Defenders => [.. Castle.MercenaryIds.Values.Select(player.FindHero).OfType<UserMercenary>()];

    public int CalculateMight()
    {
        using var scope = player.UseAsRecordOwner();
        return MightUtility.GetMight(Castle, player.Stat.Level, null, null);
    }

    /// <returns>The castle, with its might brought up to date.</returns>
    public Castle Rate()
    {
        Castle.averageMight = CalculateMight();
        return Castle;
    }

    /// <summary>Replaces all defenders, and moves the lock that keeps them from being sold or consumed.</summary>
    public void SetDefenders(Dictionary<int, string> heroIds)
    {
        // A hero can't stand in two slots: for the heroes a, b and a, two distinct IDs are fewer
        // than three slots.
        if (heroIds.Values.Distinct().Count() < heroIds.Count)
            throw Refusal.BadRequest();
        foreach (int slotId in heroIds.Keys)
            Refusal.Unless(GetOwnedSlot(slotId).Type == HeroSlotType, "ID_ERROR_WRONG_CASTLE_SLOT");
        // The old locks go before the new ones are set, or a hero who stays would end up unlocked.
        // Defenders reads Castle.MercenaryIds, so that is replaced only at the end.
        Defenders.ForEach(hero => hero.CastleEquipped = false);
        foreach (string id in heroIds.Values)
            player.GetHero(id ?? "").CastleEquipped = true;
        Castle.MercenaryIds = heroIds;
    }

    /// <summary>An owned slot that is not named keeps its talent: it may have been bought while the save was on its way.</summary>
    public void SetTalents(Dictionary<int, string> talentIds)
    {
        foreach (var (slotId, talentId) in talentIds)
        {
            // Without this check the assignment below would add a key, and so give the player a
            // slot he hasn't bought.
            var slot = GetOwnedSlot(slotId);
            if (talentId != EmptyTalentId)
                Refusal.Unless(Fits(GetUnlockedTalent(talentId), slot), "ID_ERROR_WRONG_CASTLE_SLOT");
            Castle.Talents.Equipped[slotId] = talentId;
        }
        // Counts the whole castle after the changes, as slots that weren't named matter too: a
        // talent kept in slot 4 and newly put into slot 7 counts twice.
        foreach (var (talentId, count) in Castle.Talents.Equipped.Values.Where(id => id != EmptyTalentId).CountBy(id => id))
        {
            int maxCount = GetUnlockedTalent(talentId).GetMaxEquipCountForLevel(player.Stat.Level);
            Refusal.Unless(count <= maxCount, "ID_ERROR_TALENT_EQUIPPED_TOO_OFTEN");
        }
    }

    public void SetAffinities(Dictionary<string, SectionStat> rooms)
    {
        foreach (var (roomId, stat) in rooms)
        {
            // What was once allowed doesn't hold up the other changes.
            if (stat != null && Castle.SectionStats.GetValueOrDefault(roomId)?.AffinityOverride == stat.AffinityOverride)
                continue;
            // A new or changed setting needs a room open at the player's level and an affinity
            // which that room offers, in upper or lower case.
            var room = Tables.CastleSections.FindByPK(roomId) ?? throw Refusal.NotFound();
            Refusal.Unless(OpenRooms.Contains(room), "ID_ERROR_LEVEL_TOO_LOW");
            Refusal.Unless(room.AvailableAffinities.Contains(stat?.AffinityOverride, StringComparer.OrdinalIgnoreCase));
        }
        // Unlike with talents, a room that is not named loses its setting.
        Castle.SectionStats = rooms;
    }

    public CastleTalentData GetUnlockedTalent(string? talentId) =>
        Tables.CastleTalents.FindByPK(talentId) is { } talent && Castle.Talents.Unlocked.ContainsKey(talent.ID)
            ? talent
            : throw new Refusal("ID_ERROR_TALENT_NOT_UNLOCKED");

    private CastleTalentSlotsData GetOwnedSlot(int slotId) =>
        Tables.CastleTalentSlots.FindByPK(slotId) is { } slot && Castle.Talents.Equipped.ContainsKey(slotId)
            ? slot
            : throw new Refusal("ID_ERROR_CASTLE_SLOT_NOT_OWNED");

    /// <summary>
    /// The slot has to accept the talent, and the talent has to be meant for the location of the
    /// slot's room.
    /// </summary>
    private bool Fits(CastleTalentData talent, CastleTalentSlotsData slot) =>
        slot.CanEquipTalent(talent) && talent.UseLocation.Contains(Tables.CastleSections.FindByPK(slot.Section)?.Location ?? "");
}
