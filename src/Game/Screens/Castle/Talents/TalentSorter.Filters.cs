/*
 * Supplies the rules that SortTalents applies: each With method registers a test and returns the
 * sorter for chaining. Skip rules drop a talent altogether; group rules name the list it goes
 * into. Group rules are tried in the order of registration and the first match wins, so the narrow
 * ones must be added before the broad ones. The tests that use the slot or its room depend on
 * SetSlotData having been called.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

// The tests. They read the castle as it is being edited.
public sealed partial class TalentSorter
{
    private static Castle Castle => ServiceLocator.Require<ICastleEditManager>().LocalCastle;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    public TalentSorter WithFilterByTalentSlotTypeLocation() => Skip(talent => !CanTalentTypeBeEquippedInRoom(talent));

    public TalentSorter WithFilterOutByRoomLocation() => Skip(talent => !CanTalentBeUsedInRoom(talent));

    public TalentSorter WithFilterOutEspionage() => Skip(IsTalentEspionage);

    /// <summary>
    /// Has to come before the room and castle rules, because a talent in this slot passes those
    /// tests too and would land in equippedTalents.
    /// </summary>
    public TalentSorter WithFilterEquippedInThisSlotDefense() => Group(talentInThisSlot, IsDefenseTalentEquippedInSlot);

    public TalentSorter WithFilterEquippedInThisRoom() => Group(equippedTalents, IsTalentInRoom);

    public TalentSorter WithFilterEquippedDefense() => Group(equippedTalents, IsDefenseTalentEquipped);

    public TalentSorter WithFilterEquippedInThisSlotAttack() => Group(equippedTalents, IsAttackTalentEquippedInSlot);

    public TalentSorter WithFilterEquippedAttack() => Group(equippedTalents, IsAttackTalentEquipped);

    /// <summary>
    /// Belongs at the end of the chain, since an equipped talent also has a state and would be
    /// caught here first. A talent in none of these three states meets no rule here and, unless an
    /// earlier one took it, is missing from the result.
    /// </summary>
    public TalentSorter WithFilterByState() =>
        Group(availableTalents, IsTalentAvailable).Group(unlockedTalents, IsTalentPurchasable).Group(lockedTalents, IsTalentLocked);

    private static bool IsTalentEspionage(TalentWidgetConfig talent) => talent.TalentData!.Id == Const.ESPIONAGE_PK_ID;

    private static bool IsDefenseTalentEquipped(TalentWidgetConfig talent) => CastleHelper.IsTalentEquipped(Castle, talent.TalentData!.Id);

    private static bool IsAttackTalentEquipped(TalentWidgetConfig talent) => Sieges.IsAttackTalentEquipped(talent.TalentData!.Id);

    private static bool IsTalentAvailable(TalentWidgetConfig talent) => talent.TalentData!.AvailableState == TalentConfig.State.Available;

    private static bool IsTalentPurchasable(TalentWidgetConfig talent) => talent.TalentData!.AvailableState == TalentConfig.State.Buy;

    private static bool IsTalentLocked(TalentWidgetConfig talent) => talent.TalentData!.AvailableState == TalentConfig.State.Locked;

    /// <summary>The keep takes the talents of leaders, and no other room does.</summary>
    private bool CanTalentTypeBeEquippedInRoom(TalentWidgetConfig talent) => (_slotData.Section == Const.KEEP_LOCATION) == GetRow(talent).IsLeaderTalent;

    /// <summary>
    /// The location is that of the slot's section, which SetSlotData looks up once for all talents.
    /// </summary>
    private bool CanTalentBeUsedInRoom(TalentWidgetConfig talent) => GetRow(talent).UseLocation.Contains(_roomLocation);

    private bool IsDefenseTalentEquippedInSlot(TalentWidgetConfig talent) =>
        Castle.Talents.Equipped.GetValueOrDefault(_slotData.ID) == talent.TalentData!.Id;

    /// <summary>
    /// A talent may stand in several slots, and one of them in this room is enough: with the room's
    /// slots 4 and 5, a talent in 5 and 9 matches.
    /// </summary>
    private bool IsTalentInRoom(TalentWidgetConfig talent) =>
        IsDefenseTalentEquipped(talent) && CastleHelper.GetAllEquippedSlotsForTalent(Castle, talent.TalentData!.Id).Exists(_slotIds.Contains);

    private bool IsAttackTalentEquippedInSlot(TalentWidgetConfig talent) => Sieges.IsAttackTalentEquippedInSlot(_slotData.ID, talent.TalentData!.Id);

    /// <summary>
    /// The test is only stored here. It runs in SortTalents and reads the slot and the castle as
    /// they are then.
    /// </summary>
    private TalentSorter Skip(TalentFilterFunction skips)
    {
        skipActions.Add(skips);
        return this;
    }

    /// <summary>
    /// The list itself is stored, not a copy: SortTalents clears and fills the same one, so the
    /// rule must be given one of the sorter's own group lists.
    /// </summary>
    private TalentSorter Group(List<TalentWidgetConfig> group, TalentFilterFunction belongs)
    {
        filterActions.Add((belongs, group));
        return this;
    }
}
