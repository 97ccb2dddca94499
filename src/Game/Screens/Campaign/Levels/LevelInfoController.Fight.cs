using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

// From here into the battle.
public sealed partial class LevelInfoController
{
    private PartyManagementWindowController? _campaignPartyManagementWindowController;

    /// <summary>The party window, wherever it is kept.</summary>
    private PartyManagementWindowController? PartyWindow =>
        (_config?.Context?.PartyManagementProvider is { } provider ? provider.GetPartyManagementWindow() : _campaignPartyManagementWindowController).Live();

    /// <summary>Training levels begin at once, all others after a look at the party.</summary>
    [Handler]
    public void OnFightButton()
    {
        if (_config?.LevelData is not { } level)
            return;
        SetStartButtonButtonState(false);
        if (IsTraining)
        {
            StartFight(checkCost: false);
            return;
        }

        // The party window edits the party of whoever has set the context last.
        if (_config.Context == null)
            SarvikFeatureNavigation.ResetContext();
        var window = WindowsManager.Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP);
        window?.Init(new()
        {
            WidgetsConfigs = [new() { PrefabPath = Const.LEVEL_ENEMY_WIDGET_PREFAB, PrefabConfig = new CampaignEnemyInfoWidget.Config { LevelData = level, Support = _SupportMercenaryWidget } }],
            StartButtonClicked = _ => StartFight(checkCost: true),
            StartButtonText = LocalizeText("ID_BUTTON_START_CAMPAIGN", level.Cost),
            MultipleParties = _config.MultipleParties,
            CheckValidParty = _config.CheckValidParty ?? (party => party.Count >= level.MaxMercs),
        });
        if (_config.Context?.PartyManagementProvider is { } provider)
            provider.SetPartyManagementWindow(window);
        else
            _campaignPartyManagementWindowController = window;
        SetStartButtonButtonState(true);
    }

    public void StartFight(bool checkCost)
    {
        if (_config?.LevelData is not { } level)
        {
            OnErrorLoadingLevel();
            return;
        }

        if (checkCost && ServiceLocator.Require<UpsellWindowManager>().OfferMissing(GameCurrency.Type.EnergyPVE, level.Cost))
        {
            OnErrorLoadingLevel();
            return;
        }

        CombatGameManager.LoadBattleLevel(
            level,
            _config.PartyProvider,
            // Also of a page that has been closed since: the player may have looked at a hero, or gone to the store.
            _SupportMercenaryWidget?.GetSupportMercenaryId(),
            OnErrorLoadingLevel,
            () => PartyWindow?.Close());
    }

    private void ShowRibbon(bool show) => _LevelText?.Object.Parent.SafeSetActive(show);

    /// <summary>The start buttons work again.</summary>
    public void OnErrorLoadingLevel()
    {
        if (Destroyed)
            return;
        SetStartButtonButtonState(true);
        PartyWindow?.CheckValidParty();
    }

    public void SetStartButtonButtonState(bool active) => _StartButton.SetState(active ? ButtonState.ACTIVE : ButtonState.DISABLED);
}
