/*
 * Turns a tap on a slot into the step that fits its state: show the requirements, offer it for
 * sale, choose a hero or talent, or show the equipped talent. Choices go to the edit manager's
 * local castle, and the slots are redrawn when it raises OnLocalCastleUpdated. A purchase goes to
 * the castle manager instead, after a confirmation and a check of the player's currency.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using static Brask.Sarvik.UI.TalentSlotConfig;

namespace Brask.Sarvik.UI;

// What a tap on a slot does.
public sealed partial class CastleViewController
{
    public void OnSlotClicked(CastleTalentSlotController slot, TalentSlotConfig config)
    {
        switch (config.State)
        {
            case SlotState.Locked:
                // Without game data the popup opens with an empty list of requirements.
                WindowsManager.Open<CastleRequirementsPopupController>(Const.CASTLE_MANAGEMENT_REQUIREMENTS_POPUP_PREFAB, UILayer.POPUP)
                    ?.Init(LocalizeText("ID_CASTLE_SLOT_NAME_FORMAT", config.Id), config.GetGamedata()?.AchievementRequirements ?? []);
                break;
            case SlotState.Buy:
                OfferSlot(config.Id, config.GetGamedata()?.Cost ?? 0);
                break;
            // Has to stand before the plain Empty case, which would otherwise catch hero slots and
            // offer them talents.
            case SlotState.Empty when config.GetGamedata()?.Type == Const.CASTLE_TALENT_SLOT_MERCENARY_TYPE:
                ChooseDefender(config.Id, null);
                break;
            case SlotState.Empty:
                // The callback keeps this slot's id, so the talent picked later lands in the slot
                // that was tapped.
                WindowsManager.Open<SelectTalentScreenController>(Const.CASTLE_MANAGEMENT_SELECT_TALENT_SCREEN_PREFAB, UILayer.POPUP)
                    ?.Init(config, talentId => Edits.LocalEquipTalent(config.Id, talentId));
                break;
            case SlotState.Equipped:
                // The lookup throws if the equipped talent isn't among the castle's unlocked ones.
                WindowsManager.Open<CastleTalentInfoPopupController>(Const.CASTLE_MANAGEMENT_TALENT_INFO_POPUP_PREFAB, UILayer.POPUP)
                    ?.Init(Castle.TalentsById[config.EquippedTalentId], talentId => Edits.LocalEquipTalent(config.Id, talentId), null, config);
                break;
        }
    }

    public void OnSlotClicked(CastleMercenarySlotController controller, int slot, UserMercenary? mercenary) => ChooseDefender(slot, mercenary);

    public void OnEquipMercenary(int slot, string mercenaryId) => Edits.LocalEquipMercenary(slot, mercenaryId);

    private void ChooseDefender(int slot, UserMercenary? mercenary)
    {
        // Closes a selection that is still open, so that two of them for different slots don't
        // stack up.
        WindowsManager.GetLayerComponent<SingleCharacterSelectionController>(UILayer.POPUP)?.Close();
        // Defenders is read from the local castle at each tap, so heroes placed since the last one
        // are included.
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            Equipped = mercenary,
            MercenaryToDisable = Defenders,
            DisabledMercenaryToolTipText = LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_SIEGE_LOCK"),
            Callback = card =>
            {
                UISounds.Play("ui_castle_upgrade_talent");
                OnEquipMercenary(slot, card.UserMercenary!.ID);
                return true;
            },
        });
    }

    /// <summary>
    /// The cost shown on the button is the same value that BuySlot checks, so the two can't differ.
    /// </summary>
    private void OfferSlot(int id, int cost) => Alert.Show(new AlertController.SarvikAlertConfig
    {
        Title = LocalizeText("ID_CASTLE_SLOT_BUY_HEADER"),
        Message = LocalizeText("ID_CASTLE_SLOT_BUY_DESC"),
        UILayer = UILayer.POPUP,
        OverlayConfig = OverlayController.Config.Top("", [OverlayWidgetConfig.WidgetType.BackButton], [], [OverlayWidgetConfig.WidgetType.SoftCurrency]),
        ButtonConfigs =
        [
            new() { ButtonText = $"{LocalizeText("ID_BUTTON_BUY")}\n{GameCurrency.FormatPrice(GameCurrency.Type.Soft, cost)}", ButtonAction = () => BuySlot(id, cost) },
        ],
    });

    private void BuySlot(int id, int cost)
    {
        // Checked when the button is pressed, not when the alert opens, so currency spent in
        // between counts. Too little ends here and no purchase is sent.
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.Soft, cost))
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NOT_ENOUGH_CURRENCY"));
            return;
        }
        ServiceLocator.Require<ICastleManager>().BuyTalentSlot(id, (error, _) =>
        {
            // The sound waits for the reply and plays only if it carries no error.
            if (error == null)
                UISounds.Play("ui_castle_unlockslot");
        });
    }
}
