/*
 * Leads from the fight button to the battle. OnClickedButton either names the first thing the
 * player lacks or opens the party window, whose start button calls StartFight. FindObstacle is the
 * shared price check: it also decides how the button looks, when a floor is shown and again when
 * the player's stats or inventory change. The methods work on levelData, so Init must have set the
 * floor first.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.PitOfDespairFloorCellController;

namespace Brask.Sarvik.UI;

// From the fight button through the party window into the battle.
public sealed partial class PitOfDespairFloorInfoController
{
    [Stored] private ButtonBaseController ButtonController = null!;

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    [Handler]
    public void OnClickedButton()
    {
        // The button can be pressed even while it looks disabled, so the price is checked here
        // again.
        if (FindObstacle() is { } obstacle)
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText(obstacle));
            return;
        }
        string cost = GameCurrency.BuildCostString(levelData.AdditionalCost, 1);
        var enemies = new CampaignEnemyInfoWidget.Config { LevelData = levelData, Support = SupportMercenaryWidget };
        // Set before the window opens, so that the window finds the tower's party and not that of
        // another mode.
        Context.SetPartyProvider(ServiceLocator.Require<PODManager>());
        WindowsManager.Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP)
            ?.Init(new PartyManagementWindowController.Config
            {
                WidgetsConfigs = [new() { PrefabPath = Const.LEVEL_ENEMY_WIDGET_PREFAB, PrefabConfig = enemies }],
                StartButtonClicked = StartFight,
                StartButtonText = LocalizeText("ID_BATTLE_TWO_CURRENCY_ID", cost, PitFloors.GetEnergyText(levelData)).TrimEnd(),
                CheckValidParty = PitOfDespairWindowController.UserPodValidParty,
                IsPitOfDespair = true,
            });
    }

    // The player can get what is missing while the floor is shown.
    protected override void OnCreate()
    {
        Listen(GameEventsConstants.USER_STATS_UPDATED, CheckPrice);
        Listen(GameEventsConstants.ON_INVENTORY_UPDATED, CheckPrice);
    }

    /// <returns>The text id of what the player lacks; null when the floor can be entered.</returns>
    private string? FindObstacle()
    {
        // Only the first entry of the additional cost is checked; an empty list asks for 0 keys.
        int keys = levelData.AdditionalCost.FirstOrDefault()?.GetValue() ?? 0;
        // The order decides the message: a player who lacks both currencies is told of the
        // EnergyPVE first.
        return !GameCurrency.UserCanBuy(GameCurrency.Type.EnergyPVE, levelData.Cost) ? "ID_ERROR_NOT_ENOUGH_KEYS_HEADER"
            : !GameCurrency.UserCanBuy(GameCurrency.Type.PodKeys, keys) ? "ID_POD_POPUP_NO_KEYS_TITLE"
            : null;
    }

    private void SetButtonState(CellState state)
    {
        ButtonController.SafeSetActive(state != CellState.Locked);
        ButtonController.SetText(LocalizeText("ID_POD_FIGHT", GameCurrency.BuildCostString(levelData.AdditionalCost, 1)));
        // Comes last, since a new floor has a new price and the look from the floor before may no
        // longer hold.
        CheckPrice();
    }

    /// <summary>Without the price the button looks disabled, but tells what is missing.</summary>
    private void CheckPrice() => ButtonController.LooksDisabled = FindObstacle() != null;

    private void StartFight(PartyManagementWindowController partyWindow)
    {
        // The energy may have changed while the party window was open. If some is missing, the
        // fight does not start, and the window checks its party anew and stays open.
        if (ServiceLocator.Require<UpsellWindowManager>().OfferMissing(GameCurrency.Type.EnergyPVE, levelData.Cost))
        {
            partyWindow.CheckValidParty();
            return;
        }
        // The party window may be gone when a callback comes, so both go through Live before they
        // touch it.
        CombatGameManager.LoadBattleLevel(
            levelData,
            ServiceLocator.Require<PODManager>(),
            SupportMercenaryWidget?.GetSupportMercenaryId(),
            () => partyWindow.Live()?.CheckValidParty(),
            () => partyWindow.Live()?.Close());
    }
}
