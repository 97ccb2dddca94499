/*
 * Opens each party screen with a fixed sample config, so that it can be seen without the steps
 * that lead to it in the game. The callbacks given here do nothing, so choices have no effect
 * beyond the screens' own handling. PartySelect and HeroPicker reset the navigation context before
 * opening, so that their window is set up in a fresh one.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Opens each of the party screens alone.</summary>
public static class PartyScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void PartySelect()
    {
        SarvikFeatureNavigation.ResetContext();
        // The start button needs exactly three heroes. Pressing it only disables it, until the
        // window checks the party again.
        WindowsManager.Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP)
            ?.Init(new PartyManagementWindowController.Config
            {
                MultipleParties = true,
                StartButtonClicked = static _ => { },
                StartButtonText = Texts.Localize("ID_BUTTON_START_CAMPAIGN", 6),
                CheckValidParty = static party => party.Count == 3,
            });
    }

    [SampleScreen(Player = "Veteran")]
    public static void HeroPicker()
    {
        SarvikFeatureNavigation.ResetContext();
        // The main party must have at least one hero, or the index 0 throws.
        WindowsManager.Open<SingleCharacterSelectionController>(Const.CHARACTER_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Configure(new SingleCharacterSelectionController.Config
            {
                Equipped = ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false)[0],
                Callback = static _ => true,
                LockMainParty = true,
                UnequipButtonAction = static _ => { },
            });
    }

    [SampleScreen(Player = "Veteran")]
    public static void Party() => PartyManagementMode.ShowPartyMode(new());

    /// <summary>
    /// No OnMercenarySelected is given, so a tap on a card does nothing.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void HeroesWithTalismans() => WindowsManager.Open<MercenarySelectionScreen>(Const.TALISMAN_MERCENARY_SELECT_SCREEN_PREFAB, UILayer.POPUP)
        ?.Init(new() { ShouldShowMercenaryFunction = static hero => hero.HasEquippedTalismans() });
}
