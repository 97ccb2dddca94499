/*
 * Leads from a tap on the search button to an opponent's castle. FindOpponent opens the party
 * window, whose start button runs SearchSiegeOpponent; that checks prices and shield and opens the
 * search window, which answers through OnSiegeOpponentFound or OnErrorFindingOpponent. The search
 * button is disabled when a search starts and comes back only through OnErrorFindingOpponent, so a
 * way out of the flow has to end there. ResumeSearch enters at the last step, ShowOpponent,
 * without party or search window.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// From the party to the opponent.
public sealed partial class SiegeController
{
    private PartyManagementWindowController? partyManagementWindowController;

    private static string? Season => ServiceLocator.Require<IUserStatProvider>().UserStat?.SiegeSeason;

    [Handler]
    public void OnClickFindOpponent() => Run(FindOpponent());

    private IEnumerator<Wait> FindOpponent()
    {
        // It may have ended while the game was open.
        if (SiegeSeasonEndWindowManager.HasSeasonEnded(Season))
            yield return Wait.For(SiegeSeasonEndWindowManager.DisplaySiegeSeasonEndScreen());
        // The wait for the season's end screen may have outlasted this window, so it is checked
        // only now. Having no parent window counts as open.
        if (GetInParents<WindowController>() is not { IsClosing: true })
            OpenParty();
    }

    private void OpenParty()
    {
        SarvikFeatureNavigation.ResetContext();
        partyManagementWindowController = WindowsManager.Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP);
        partyManagementWindowController?.Configure(new PartyManagementWindowController.Config
        {
            StartButtonText = string.Join(' ',
                LocalizeText("ID_COLISEUM_BTN_FIND_OPPONENT"),
                GameCurrency.FormatWithIcon(GameCurrency.Type.EnergyPVP, EnergyPrice),
                GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, CoinPrice)),
            MultipleParties = true,
            Energy = OverlayWidgetConfig.WidgetType.PvpEnergy,
            CheckValidParty = party => party.Count >= Gamedata.Constants.GetIntConstant(Const.MAX_PARTY_SIZE, 3),
            StartButtonClicked = _ => SearchSiegeOpponent(),
        });
    }

    /// <summary>
    /// The first obstacle decides: energy, then coins, then the shield. With enough energy but 499
    /// coins at a price of 500, only the currency callout appears. A shield that ends exactly now
    /// no longer counts, and the tutorial skips the question.
    /// </summary>
    private void SearchSiegeOpponent()
    {
        double shieldEnd = ServiceLocator.Require<ICastleManager>().Castle.ShieldEnd;
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.EnergyPVP, EnergyPrice))
            Refuse("ID_SIEGE_NOT_ENOUGH_ENERGY");
        else if (!GameCurrency.UserCanBuy(GameCurrency.Type.Soft, CoinPrice))
            Refuse("ID_SIEGE_NOT_ENOUGH_CURRENCY");
        else if (shieldEnd > Now && !FtueManager.InTutorial)
            AskForShield(shieldEnd);
        else
            OpenSearchSiegeOpponentController();
    }

    private void Refuse(string reasonId)
    {
        GlobalCalloutsController.ShowCallout(LocalizeText(reasonId), Const.GLOBAL_ERROR_CALLOUT_PREFAB);
        OnErrorFindingOpponent();
    }

    /// <summary>
    /// The button is released at once, because the player may leave the question unanswered. When
    /// the popup calls its callback, OpenSearchSiegeOpponentController disables it again.
    /// </summary>
    private void AskForShield(double shieldEnd)
    {
        WindowsManager.Open<ShieldConfirmPopup>(Const.SIEGE_SHIELD_CONFIRM_PREFAB, UILayer.POPUP)?.Init(shieldEnd, OpenSearchSiegeOpponentController);
        OnErrorFindingOpponent();
    }

    private void OpenSearchSiegeOpponentController()
    {
        FindOpponentButton.SetState(ButtonState.DISABLED);
        // Empty places are left out here, which the hero!.ID below relies on.
        var party = ServiceLocator.Require<PartyManager>().GetCurrentParty(includeEmpty: false);
        WindowsManager.Open<SiegeSearchOpponentController>(Const.SIEGE_FIND_OPPONENT_SCREEN_PREFAB, UILayer.DIALOGUE)
            ?.Init([.. party.Select(hero => hero!.ID)], OnSiegeOpponentFound, OnErrorFindingOpponent);
    }

    /// <summary>Lets the player search again: after a failure, a refusal or a question, and when he leaves the opponent.</summary>
    private void OnErrorFindingOpponent()
    {
        // Other windows hold this method as a callback and may call it after the page is gone.
        if (Destroyed)
            return;
        FindOpponentButton.SetState(ButtonState.ACTIVE);
        partyManagementWindowController.Live()?.CheckValidParty();
    }

    /// <summary>The search has cost the player's own shield, so his castle is fetched again, which the siege doesn't wait for.</summary>
    private void OnSiegeOpponentFound(Siege siege)
    {
        // Comes before the check below, so the castle is fetched even when this page has been
        // closed meanwhile.
        ServiceLocator.Require<ICastleManager>().GetCastle(null);
        if (!Destroyed && GetInParents<WindowController>() is not { IsClosing: true })
            ShowOpponent();
    }

    /// <summary>
    /// A fresh search starts at 0 rerolls, while a resumed one brings its own count.
    /// </summary>
    private void ShowOpponent(int rerolls = 0)
    {
        partyManagementWindowController.Live()?.Close();
        if (!SiegeSeasonEndWindowManager.HasSeasonEnded(Season))
            SiegeSeasonEndWindowManager.StoreSeason();
        var overview = WindowsManager.Open<SiegeOpponentOverviewWindowController>(Const.SIEGE_OPPONENT_OVERVIEW_SELECT_PREFAB, UILayer.POPUP);
        overview?.NumberOfRefresh = rerolls;
        overview?.RefreshView(true);
        overview?.Init(_ => OnErrorFindingOpponent());
        // Without a window nobody would call the callback, so the button is released here.
        if (overview == null)
            OnErrorFindingOpponent();
    }

    /// <summary>An opponent may still be waiting from before the game was closed.</summary>
    private void ResumeSearch()
    {
        // In the tutorial the manager isn't even asked. Null means that no search is waiting.
        if (FtueManager.InTutorial || Sieges.ResumeSearch() is not { } search)
            return;
        FindOpponentButton.SetState(ButtonState.DISABLED);
        ShowOpponent(search.Rerolls);
    }
}
