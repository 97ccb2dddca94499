/*
 * Tells where a talent is equipped and moves it into or out of a slot. IsInSlot, CanEquip, Equip
 * and Unequip split by kind: attack talents go through SiegeManager, the rest through the castle
 * being edited in ICastleEditManager. Equip does not call CanEquip, so that check is up to the
 * caller. Both moves end in Announce, which puts the talent's localized name into the callout.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Where a talent stands, and taking it there and back.</summary>
public static class TalentPlaces
{
    private static ICastleEditManager Castle => ServiceLocator.Require<ICastleEditManager>();

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <returns>In how many slots of the castle a talent stands, and how many the player's level allows.</returns>
    public static (int Count, int Max) CountPlaces(CastleTalentData talent) => (
        CastleHelper.GetNumberOfTimesTalentIsEquipped(Castle.LocalCastle, talent.ID),
        talent.GetMaxEquipCountForLevel(ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0));

    /// <summary>
    /// A slot without an entry in Equipped yields the default value instead of throwing, so it
    /// counts as not holding the talent.
    /// </summary>
    public static bool IsInSlot(CastleTalentData talent, CastleTalentSlotsData slot) => talent.IsAttackTalent
        ? Sieges.IsAttackTalentEquippedInSlot(slot.ID, talent.ID)
        : Castle.LocalCastle.Talents.Equipped.GetValueOrDefault(slot.ID) == talent.ID;

    public static bool CanEquip(CastleTalentData talent, CastleTalentSlotsData slot)
    {
        // A talent that is not unlocked, or already stands in this very slot, is refused before
        // any counting.
        if (!Castle.LocalCastle.Talents.Unlocked.ContainsKey(talent.ID) || IsInSlot(talent, slot))
            return false;
        if (talent.IsAttackTalent)
            return Sieges.CanEquipAttackTalent(talent.ID);
        // The limit grows with the player's level: with 1 place used of 2 another fits, with 2 of
        // 2 none does.
        var (count, max) = CountPlaces(talent);
        return count < max;
    }

    public static void Equip(CastleTalentData talent, int slotId)
    {
        if (talent.IsAttackTalent)
        {
            Sieges.EquipAttackTalent(slotId, talent.ID);
            Announce("ID_SLOT_EQUIPPED", talent);
            return;
        }
        Castle.LocalEquipTalent(slotId, talent.ID);
        // The callout is handed over as a callback to FinishEdit, unlike in the attack branch,
        // which announces at once.
        Castle.FinishEdit(() => Announce("ID_SLOT_EQUIPPED", talent));
    }

    public static void Unequip(CastleTalentData talent, int slotId)
    {
        if (talent.IsAttackTalent)
        {
            Sieges.RemoveAttackTalent(slotId);
            Announce("ID_SLOT_REMOVED", talent);
            return;
        }
        Castle.LocalUnequipTalent(slotId);
        Castle.FinishEdit(() => Announce("ID_SLOT_REMOVED", talent));
    }

    /// <param name="textId">A text with a place for the talent's name.</param>
    internal static void Announce(string textId, CastleTalentData talent, params object?[] more) =>
        GlobalCalloutsController.ShowInMiddle(Texts.Localize(textId, [Texts.Localize(talent.LocName), .. more]));
}
