/*
 * Keeps the slot and state of a place in a room and decides by the state what a tap does.
 * Subclasses call Show on each new slot, which also updates the face, and supply Choose for places
 * that can be filled.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.UI.TalentSlotConfig;

namespace Brask.Sarvik.UI;

/// <summary>A place in a room: taken, free, for sale, locked, or not spied on.</summary>
public abstract class CastleRoomSlotWidget : ScrollViewCell
{
    [Stored] private CastleRoomSlotFace SlotFace = null!;

    /// <summary>
    /// Set by Show together with SlotData, so that a tap acts on the slot now on display.
    /// </summary>
    private SlotState state;

    protected CastleTalentSlotsData SlotData { get; private set; } = new();

    [Handler]
    public void OnClicked()
    {
        // A hidden place matches no branch, so a tap on it does nothing.
        if (state is SlotState.Empty or SlotState.Equipped)
            Choose();
        else if (state == SlotState.Buy)
            Buy();
        else if (state == SlotState.Locked)
            CastleRooms.ShowLockedCallout(CastleRooms.GetLevelRequirement(SlotData.AchievementRequirements));
    }

    protected void Show(CastleTalentSlotsData slot, SlotState state, bool isInteractible)
    {
        (SlotData, this.state) = (slot, state);
        SlotFace.Show(slot, state, isInteractible);
    }

    /// <summary>Lets the player choose who or what comes here.</summary>
    protected abstract void Choose();

    private void Buy()
    {
        // The window that sells the place opens only if this returns false; on true the tap ends
        // here.
        if (!UpsellWindowManager.OfferMissingCoins(SlotData.Cost))
        {
            WindowsManager.Open<CastleOverviewSlotUnlockWindowController>(Const.CASTLE_MANAGEMENT_SLOT_UNLOCK_WINDOW_PREFAB, UILayer.POPUP)
                ?.Init(SlotData);
        }
    }
}
