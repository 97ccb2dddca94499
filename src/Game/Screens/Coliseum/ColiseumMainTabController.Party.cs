/*
 * Handles the step from a joined season to its list of opponents. LoadPartyManagement opens the
 * party window with the season's rules, and its start button leads to FindOpponent, which sends
 * the party to the server. The static checks decide whether a party may start; they read the
 * season through Find, which goes by the current id in ColiseumManager, not by this page's window.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

// The party for a season's fights, and the search for opponents with it.
public sealed partial class ColiseumMainTabController
{
    /// <summary>
    /// Looked up anew at each read, so it follows a change of the current season. Null if the
    /// season or its row is missing.
    /// </summary>
    private static ColiseumRestriction? Restrictions => Find(tables => tables.ColiseumRestrictions);

    private static ColiseumData? CurrentData => Find(tables => tables.Coliseums);

    public static bool UserColiseumValidParty(List<UserMercenary> party) =>
        UserColiseumPartyHasEnergy(party) && UserColiseumFullParty(party) && UserColiseumHasValidMercs(party);

    /// <summary>
    /// A hero fails only with no energy left and his rest still running. Energy 0 with the rest
    /// over passes, as does energy 1 or a hero without a status. An empty party passes too;
    /// UserColiseumFullParty is there to stop it.
    /// </summary>
    public static bool UserColiseumPartyHasEnergy(List<UserMercenary> party)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return party.TrueForAll(hero => Coliseums.GetMercenaryStatus(hero.ID) is not { Energy: <= 0 } status || !status.IsResting(now));
    }

    /// <summary>
    /// With MaxMercs 5, four heroes fail and five pass. Without season data the comparison with
    /// null is false, so no party counts as full.
    /// </summary>
    public static bool UserColiseumFullParty(List<UserMercenary> party) => party.Count >= CurrentData?.MaxMercs;

    /// <summary>
    /// No restriction row or an empty list of evolutions admits every hero.
    /// </summary>
    public static bool UserColiseumHasValidMercs(List<UserMercenary> party) =>
        Restrictions is not { AllowedEvos: { Count: > 0 } allowed } || party.TrueForAll(hero => allowed.Contains(hero.EvoId));

    /// <summary>The row of the coliseum whose window is open.</summary>
    private static T? Find<T>(Func<GamedataWrapper, BaseGameData<T, string>> getTable) where T : class =>
        Coliseums.GetColiseumById(Coliseums.GetCurrentColiseumId()) is { } coliseum
            ? getTable(ServiceLocator.Require<IGamedataProvider>().Gamedata!).FindByPK(coliseum.GameDataId)
            : null;

    private void LoadPartyManagement()
    {
        // Taken once, so the start button searches in the season for which the party window was
        // opened.
        var coliseum = Coliseum;
        var partyWindow = WindowsManager.Open<PartyManagementWindowController>(Const.CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB, UILayer.POPUP);
        partyWindow?.Init(new PartyManagementWindowController.Config
        {
            WidgetsConfigs =
            [
                new()
                {
                    PrefabPath = Const.COLISEUM_INFO_RESTRICTION_WIDGET_PREFAB,
                    PrefabConfig = new ColiseumRestrictionWidget.Config { Restrictions = Restrictions, Bonuses = Find(tables => tables.ColiseumBonus) },
                },
            ],
            Energy = null,
            StartButtonClicked = window => FindOpponent(window, coliseum),
            StartButtonText = LocalizeText("ID_COLISEUM_BTN_FIND_OPPONENT"),
            CheckValidParty = UserColiseumValidParty,
            OverrideRestrictionType = true,
            RestrictionType = UICharacterPartyView.RestrictionType.Coliseum,
            AllowedEvos = Restrictions?.AllowedEvos ?? [],
        });
    }

    /// <summary>
    /// On success the party window closes before the opponents open on the same layer. On failure
    /// it stays open and checks its party again.
    /// </summary>
    private static void FindOpponent(PartyManagementWindowController partyWindow, Coliseum coliseum) => partyWindow.CallServer(
        done => Coliseums.FindOpponents(coliseum.Id, Coliseums.GetCurrentPartyIds(), done),
        () =>
        {
            partyWindow.Close();
            WindowsManager.Open<ColiseumOpponentListWindowController>(Const.COLISEUM_OPPONENT_LIST_SCREEN_PREFAB, UILayer.POPUP)
                ?.Init(new ColiseumOpponentListWindowController.Config { Coliseum = coliseum, IsCurrent = true });
        },
        _ => partyWindow.CheckValidParty());
}
