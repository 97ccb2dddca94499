/*
 * Fills the cells of a room's defender places, for the player's castle or the opponent's. The base
 * class supplies the ordered slots and the castle, and SetCell turns each slot into a state and a
 * hero.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The heroes who defend a room, and the places for more.</summary>
public sealed class CastleOverviewDefenderSelectionWidget : CastleRoomSlots
{
    public override string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_MERCENARY_WIDGET_PREFAB;

    protected override List<CastleTalentSlotsData> GetSlots(CastleSectionData room) => CastleRooms.GetDefenderSlots(room);

    protected override void SetCell(CastleTalentSlotsData slot, Castle castle, ScrollViewCell cell)
    {
        string? heroId = castle.MercenaryIds.GetValueOrDefault(slot.ID);
        // The state is passed as a function so that it is worked out only for the player's own
        // castle.
        var state = GetState(() => CastleHelper.GetMercenarySlotState(castle, slot.ID), heroId != null);
        // The hero is looked up only for an equipped slot, so a hidden one passes null even if the
        // castle names a hero there.
        cell.Get<CastleOverviewRoomDefenderWidget>()?.Init(slot, state, IsLocal, state != TalentSlotConfig.SlotState.Equipped ? null
            : IsLocal ? ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(heroId)
            : ServiceLocator.Require<SiegeManager>().Siege?.GetUserMercenaryById(heroId!));
    }
}
