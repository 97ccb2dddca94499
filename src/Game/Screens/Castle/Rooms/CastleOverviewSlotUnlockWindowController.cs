/*
 * Offers a locked place of a room for soft currency and buys it from the server. Init must come
 * first, as it stores the slot whose cost and ID OnUnlock uses. A successful purchase closes the
 * window, and a failed one lets the player try again.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Sells a place in a room.</summary>
public sealed class CastleOverviewSlotUnlockWindowController : SarvikWindowController
{
    [Stored] private Label BodyText = null!;
    [Stored] private ButtonBaseController UnlockButton = null!;

    private CastleTalentSlotsData slotData = new();
    /// <summary>
    /// The localized word for the kind of place, kept from Init for the message after the purchase.
    /// </summary>
    private string slotType = "";

    [SampleScreen(Player = "Veteran")]
    public static void CastleSlotForSale() => WindowsManager.Open<CastleOverviewSlotUnlockWindowController>(Const.CASTLE_MANAGEMENT_SLOT_UNLOCK_WINDOW_PREFAB, UILayer.POPUP)
        ?.Init(ServiceLocator.Require<IGamedataProvider>().Gamedata!.CastleTalentSlots.FindByPK(2)!);

    public void Init(CastleTalentSlotsData slot)
    {
        slotData = slot;
        // Any type other than the mercenary one is named a talent.
        slotType = LocalizeText(slot.Type == Const.CASTLE_TALENT_SLOT_MERCENARY_TYPE ? "ID_MERCENARY" : "ID_TALENT");
        string room = LocalizeText(Gamedata.CastleSections.FindByPK(slot.Section)?.LocName ?? "");
        BodyText.Text = LocalizeText("ID_CASTLE_SLOT_BUY_DESCRIPTION_FORMAT", room, slotType, slot.Order);
        UnlockButton.SetText(GameCurrency.FormatPrice(GameCurrency.Type.Soft, slot.Cost));
    }

    [Handler]
    public void OnUnlock()
    {
        // Checked before the call, so that a player without the money gets a message and no
        // request is sent.
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.Soft, slotData.Cost))
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_ERROR_NOT_ENOUGH_FUNDS"));
            return;
        }
        // Off while the request runs, so that a second tap can't buy twice. Only the failure
        // callback turns it on again, since success closes the window.
        UnlockButton.Interactable = false;
        CallServer<Castle>(
            done => ServiceLocator.Require<ICastleManager>().BuyTalentSlot(slotData.ID, done),
            _ =>
            {
                GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_SLOT_UNLOCK", slotType));
                Close();
            },
            _ => UnlockButton.Interactable = true);
    }
}
