/*
 * Opens single screens as samples, filled with the player's own data. Entries that show a season
 * go through WithSeason, which asks for the seasons, makes the first available one current and
 * opens the screen from its callback, so an entry may return before anything is visible. Screens
 * that need opponents go through WithOpponents, which also sets a party and searches for
 * opponents. Without an available season these entries open nothing.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

/// <summary>Opens each of the arena's screens alone.</summary>
public static class ColiseumScreens
{
    private static ColiseumManager Coliseums => ServiceLocator.Require<ColiseumManager>();

    [SampleScreen(Player = "Veteran")]
    public static void Arena() => OpenArena(ColiseumWindowController.TabName.Active);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaPast() => OpenArena(ColiseumWindowController.TabName.Previous);

    [SampleScreen(Player = "AfterTutorial")]
    public static void ArenaNewcomer() => OpenArena(ColiseumWindowController.TabName.Active);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaSeason() => OpenSeason(TabName.MainTab);

    [SampleScreen(Player = "AfterTutorial")]
    public static void ArenaSeasonNewcomer() => OpenSeason(TabName.MainTab);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaRanking() => OpenSeason(TabName.Leaderboard);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaRewards() => OpenSeason(TabName.Reward);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaHeroes() => OpenSeason(TabName.CardCollection);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaParty() => WithSeason(season =>
    {
        // The window itself runs the follow-up, so nothing is pressed where it could not be
        // opened.
        if (OpenSeason(season, TabName.MainTab) is { } window)
            window.Run(OpenParty(window));
    });

    [SampleScreen(Player = "Veteran")]
    public static void ArenaResult() => WithSeason(season => WindowsManager.Open<ColiseumLeaderboardWindowController>(Const.COLISEUM_LEADERBOARD_SCREEN_PREFAB, UILayer.POPUP)
        ?.Init(new ColiseumLeaderboardWindowController.Config { Coliseum = season }));

    [SampleScreen(Player = "Veteran")]
    public static void ArenaOpponents() => WithOpponents(season =>
        WindowsManager.Open<ColiseumOpponentListWindowController>(Const.COLISEUM_OPPONENT_LIST_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new ColiseumOpponentListWindowController.Config { Coliseum = season, Transit = true }));

    [SampleScreen(Player = "Veteran", IsBrief = true)]
    public static void ArenaVersus() => WithOpponents(season =>
    {
        // Needs progress with at least one opponent, which is why the search in WithOpponents
        // comes first.
        var opponent = Coliseums.UserColiseum.GetUserColiseumProgress(season.Id)!.Opponents[0];
        WindowsManager.Open<ColiseumVersusScreenController>(Const.COLISEUM_VERSUS_SCREEN_PREFAB, UILayer.OVERLAY)
            ?.Init(new ColiseumVersusScreenController.Config { ColiseumId = season.Id, OpponentId = opponent.OpponentId, OpponentMercs = [.. opponent.Mercenaries.Values] });
    });

    /// <summary>
    /// The summary subtracts these points from the player's present total, so it plays as though
    /// 460 had just been won, while the stored points stay as they are.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void ArenaVictory() => OpenSummary(SimSystem.ResultTypes.WIN, 460);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaDefeat() => OpenSummary(SimSystem.ResultTypes.LOSS, -12);

    [SampleScreen(Player = "Veteran")]
    public static void SiegeOrArena() => WindowsManager.Open(Const.PVP_SELECT_SCREEN_PREFAB, UILayer.POPUP);

    /// <summary>
    /// The -1 matches neither tab, so no earlier one is named.
    /// </summary>
    private static void OpenArena(ColiseumWindowController.TabName tab) =>
        WindowsManager.Open<ColiseumWindowController>(Const.COLISEUM_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Configure(new ColiseumWindowController.Config { PreviousTab = -1, CurrentTab = (int)tab });

    private static void OpenSeason(TabName tab) => WithSeason(season => OpenSeason(season, tab));

    private static ColiseumInfoWindowController? OpenSeason(Coliseum season, TabName tab)
    {
        var window = WindowsManager.Open<ColiseumInfoWindowController>(Const.COLISEUM_INFO_SCREEN_PREFAB, UILayer.POPUP);
        // Depends on whether the player has progress in the season, not on its dates.
        bool isOpen = Coliseums.UserColiseum.Progress.ContainsKey(season.Id);
        window?.Configure(new ColiseumInfoWindowController.Config { Coliseum = season, DefaultTab = tab, IsOpen = isOpen });
        return window;
    }

    /// <summary>
    /// Presses the battle button of the main tab once the intro is over, so the window has to be
    /// opened with MainTab. Where that tab is not found, nothing happens.
    /// </summary>
    private static IEnumerator<Wait> OpenParty(ColiseumInfoWindowController window)
    {
        yield return Wait.Until(() => window.IsIntroComplete);
        window.GetInChildren<ColiseumMainTabController>()?.OnBattleButtonPressed();
    }

    /// <summary>
    /// A loss is shown as one by time that ends two wins in a row, which selects the text on the
    /// lost streak; a win has neither. Rewards stay empty in both cases, so a text takes their
    /// place.
    /// </summary>
    private static void OpenSummary(SimSystem.ResultTypes result, int points) => WithSeason(season =>
        WindowsManager.Open<ColiseumResultsScreenController>(Const.COLISEUM_RESULTS_PREFAB, UILayer.POPUP)
            ?.Init(new ColiseumResultsScreenController.Config
            {
                MatchResult = result,
                TimeTaken = 74,
                TimesUp = result == SimSystem.ResultTypes.LOSS,
                DeltaPoints = points,
                LostStreak = result == SimSystem.ResultTypes.LOSS ? 2 : 0,
                ColiseumId = season.Id,
            }));

    /// <param name="open">Gets the season that is running.</param>
    private static void WithSeason(Action<Coliseum> open) => Coliseums.GetAllColiseums((_, seasons) =>
    {
        // A missing list counts as an empty one. Of several available seasons the first in the
        // list is taken.
        if (seasons?.Find(season => Coliseums.IsColiseumAvailable(season.Id)) is not { } running)
            return;
        // Comes before open, since later calls such as GetCurrentPartyIds are given no season id.
        Coliseums.SetCurrentColiseum(running.Id);
        open(running);
    });

    private static void WithOpponents(Action<Coliseum> open) => WithSeason(season =>
    {
        var party = Coliseums.GetCurrentPartyIds();
        party.Clear();
        // Takes the first three heroes of the main party, or fewer if it has fewer: five give
        // three, two give two. The list was emptied before, so earlier ids do not add to them.
        party.AddRange(ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false).Take(3).Select(hero => hero!.ID));
        // The screen opens from the callback, because it shows what the search brings.
        Coliseums.FindOpponents(season.Id, party, _ => open(season));
    });
}
