/*
 * Shows a defender's card in a room's place and handles the choice of another. Init hands slot and
 * state to the base class, whose OnClicked decides what a tap means and calls Choose for a free or
 * taken place. Choose opens the hero list, which answers through SelectMercenary or
 * UnequipMercenary. Both change the local castle and end in FinishEdit.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A place for a defender.</summary>
public sealed class CastleOverviewRoomDefenderWidget : CastleRoomSlotWidget
{
    [Stored] private SceneObject CardContainer = null!;

    /// <summary>
    /// Null until the first defender appears here, and then reused for later ones.
    /// </summary>
    private UICharacterCardView? card;
    private UserMercenary? defender;

    /// <summary>The place that the player is choosing for. The list may show another one here meanwhile.</summary>
    private int chosenSlotId;

    private static ICastleEditManager Edits => ServiceLocator.Require<ICastleEditManager>();

    /// <param name="defender">Null for a free place, and for a defender whom nobody knows any more.</param>
    public void Init(CastleTalentSlotsData slot, TalentSlotConfig.SlotState state, bool isInteractible, UserMercenary? defender)
    {
        Show(slot, state, isInteractible);
        // Stored even when null, since Choose passes it on as the hero now equipped.
        this.defender = defender;
        if (defender != null)
        {
            // The card gets the taps on its area, so its OnClick passes them to the same handler
            // as the place itself.
            HeroCardSlot.Show(ref card, CardContainer.Transform, new()
            {
                UserMercenary = defender,
                IsInteractible = isInteractible,
                IsUserMercenary = isInteractible,
                OnClick = _ =>
                {
                    OnClicked();
                    return true;
                },
            });
        }
        // A free place hides the old card instead of destroying it. The card may also never have
        // been made.
        card.SafeSetActive(defender != null);
    }

    public bool SelectMercenary(UICharacterCardView? chosen)
    {
        // Without a hero nothing is edited, yet the result is true either way.
        if (chosen?.UserMercenary is { } hero)
        {
            Edits.LocalEquipMercenary(chosenSlotId, hero.ID);
            FinishEdit("ID_SLOT_EQUIPPED", hero);
        }
        return true;
    }

    public void UnequipMercenary(UserMercenary hero)
    {
        Edits.LocalUnequipMercenary(chosenSlotId);
        FinishEdit("ID_SLOT_REMOVED", hero);
    }

    protected override void Choose()
    {
        // Copied before the list opens, because SlotData changes when the scroll view gives this
        // cell another slot.
        chosenSlotId = SlotData.ID;
        // The heroes of all slots in the local castle are filtered out, not just those of this
        // room, so that nobody is offered for two places.
        var heroes = ServiceLocator.Require<MercenaryManager>();
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            Equipped = defender,
            IsEquippedInteractible = false,
            Callback = SelectMercenary,
            MercenaryToFilterOut = heroes.GetUserMercenariesById([.. Edits.LocalCastle.MercenaryIds.Values]),
            UnequipButtonAction = UnequipMercenary,
        });
    }

    private void FinishEdit(string messageId, UserMercenary hero)
    {
        // Built before the edit is finished, so the callback needs only the ready text.
        string message = LocalizeText(messageId, RichText.Quote(hero.LocalizedCustomName));
        Edits.FinishEdit(() => GlobalCalloutsController.ShowInMiddle(message));
        // Follows at once, whether or not the edit has already called back.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_MERCENARY_EQUIPPED_ADVANCED_VIEW);
    }
}
