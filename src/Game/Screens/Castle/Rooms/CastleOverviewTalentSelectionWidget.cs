/*
 * Fills the cells of a room's talent places, for the player's castle or the opponent's. After each
 * refresh it announces that the talents are set up.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;

namespace Brask.Sarvik.UI;

/// <summary>The talents that strengthen a room, and the places for more.</summary>
public sealed class CastleOverviewTalentSelectionWidget : CastleRoomSlots
{
    public override void Refresh()
    {
        base.Refresh();
        // The base Init ends in Refresh, so the message is sent for the first display too.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.WINDOW_CASTLE_TALENTS_INITIALIZED);
    }

    public override string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_TALENT_WIDGET_PREFAB;

    protected override List<CastleTalentSlotsData> GetSlots(CastleSectionData room) => CastleRooms.GetTalentSlots(room);

    protected override void SetCell(CastleTalentSlotsData slot, Castle castle, ScrollViewCell cell)
    {
        string? talentId = castle.Talents.FindEquipped(slot.ID);
        var state = GetState(() => CastleHelper.GetTalentSlotState(castle, slot.ID), talentId != null);
        // Looked up only for an equipped slot, so that a hidden one does not give its talent to
        // the cell. The opponent's slot is equipped only with an id, which makes talentId certain
        // here.
        var talent = state == TalentSlotConfig.SlotState.Equipped ? Gamedata.CastleTalents.FindByPK(talentId!) : null;
        cell.Get<CastleOverviewRoomTalentWidget>()?.Init(slot, state, IsLocal, talent, CastleHelper.GetTalentLevel(castle, talentId ?? ""));
    }
}
