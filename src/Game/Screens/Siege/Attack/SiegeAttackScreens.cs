/*
 * Brings the game into the state that each siege screen needs and then opens it. FindSiege makes
 * sure that there is an opponent, by reusing the current one or by asking the server, and then
 * runs its callback. FindOpponent builds on it: it opens and fills the opponent window and passes
 * it to the sample's own step, such as a click on a room or another popup on top.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Samples of the screens between the search for a castle and the attack.</summary>
public static class SiegeAttackScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void SiegeOpponent() => FindOpponent(_ => { });

    [SampleScreen(Player = "Veteran")]
    public static void SiegeOpponentParty() => FindOpponent(window => window.ShowUserLoadoutGroup(true));

    /// <summary>
    /// Clicks the first room widget found, which exists only once RefreshView has built the map.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void SiegeRoom() => FindOpponent(window =>
        window.GetInChildren<SiegeCastlePathController>()!.OnRoomClicked(window.GetInChildren<CastleOverviewRoomWidget>()!));

    /// <summary>
    /// Needs no opponent. The shield ends in 5000 seconds, so the timer starts near 1 hour 23
    /// minutes, and with a null action the attack button only closes the popup.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void ShieldQuestion() =>
        WindowsManager.Open<ShieldConfirmPopup>(Const.SIEGE_SHIELD_CONFIRM_PREFAB, UILayer.POPUP)
            ?.Init(ServiceLocator.Require<ITimeProvider>().GetUTCTime() + 5000, null);

    [SampleScreen(Player = "Veteran")]
    public static void Espionage() => FindOpponent(_ =>
        WindowsManager.Open<EspionageConfirmPopupController>(Const.SIEGE_ESPIONAGE_CONFIRM_POPUP_PREFAB, UILayer.POPUP)?.Init(_ => { }));

    [SampleScreen(Player = "Veteran")]
    public static void EspionageReport() => FindOpponent(_ => ServiceLocator.Require<SiegeManager>().UseEspionage(Const.ESPIONAGE_PK_ID, (_, result) =>
    {
        // The crow may be resting.
        if (result != null)
            WindowsManager.Open<EspionageResultsPopupController>(Const.SIEGE_ESPIONAGE_RESULTS_POPUP_PREFAB, UILayer.POPUP)?.Init(result.Sections, null);
    }));

    /// <summary>The attack begins after 30 seconds.</summary>
    [SampleScreen(Player = "Veteran", IsBrief = true)]
    public static void TimedSiegeOpponent() => FindSiege(() => CastleMainController.Open(CastleViewMode.ViewMode.Siege));

    private static void FindOpponent(Action<SiegeOpponentOverviewWindowController> onFound) => FindSiege(() =>
    {
        if (WindowsManager.Open<SiegeOpponentOverviewWindowController>(Const.SIEGE_OPPONENT_OVERVIEW_SELECT_PREFAB, UILayer.POPUP) is not { } window)
            return;
        // Must come before the sample's step: RefreshView switches back to the opponent's side and
        // would undo ShowUserLoadoutGroup(true).
        window.RefreshView(reloadMap: true);
        onFound(window);
    });

    private static void FindSiege(Action onFound)
    {
        // The first two talent slots are overwritten on every run, also when the current opponent
        // is reused.
        var sieges = ServiceLocator.Require<SiegeManager>();
        (sieges.EquippedTalents[0], sieges.EquippedTalents[1]) = ("attack_pebbles", "attack_soup");
        // Every search costs energy, and without it nobody is found.
        if (sieges.Siege?.OpponentInfo != null)
        {
            // Runs within this call, whereas after a search the callback waits for the answer.
            onFound();
            return;
        }
        var party = ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false);
        // No hero is null here, as empty places were left out. After an error onFound is not
        // called, and no screen opens.
        sieges.RegisterPartyAndGetOpponent([.. party.Select(hero => hero!.ID)], [], (error, _) =>
        {
            if (error == null)
                onFound();
        });
    }
}
