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
    public static void ArenaBefore() => OpenArena(ColiseumWindowController.TabName.Previous);

    [SampleScreen(Player = "AfterTutorial")]
    public static void ArenaNewcomer() => OpenArena(ColiseumWindowController.TabName.Active);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaRound() => OpenRound(TabName.MainTab);

    [SampleScreen(Player = "AfterTutorial")]
    public static void ArenaRoundNewcomer() => OpenRound(TabName.MainTab);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaRanking() => OpenRound(TabName.Leaderboard);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaRewards() => OpenRound(TabName.Reward);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaHeroes() => OpenRound(TabName.CardCollection);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaParty() => WithRound(round =>
    {
        if (OpenRound(round, TabName.MainTab) is { } window)
            window.Run(OpenParty(window));
    });

    [SampleScreen(Player = "Veteran")]
    public static void ArenaResult() => WithRound(round => WindowsManager.Open<ColiseumLeaderboardWindowController>(Const.COLISEUM_LEADERBOARD_SCREEN_PREFAB, UILayer.POPUP)
        ?.Init(new ColiseumLeaderboardWindowController.Config { Coliseum = round }));

    [SampleScreen(Player = "Veteran")]
    public static void ArenaOpponents() => WithOpponents(round =>
        WindowsManager.Open<ColiseumOpponentListWindowController>(Const.COLISEUM_OPPONENT_LIST_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new ColiseumOpponentListWindowController.Config { Coliseum = round, Transit = true }));

    [SampleScreen(Player = "Veteran")]
    public static void ArenaVersus() => WithOpponents(round =>
    {
        var opponent = Coliseums.UserColiseum.GetUserColiseumProgress(round.Id)!.Opponents[0];
        WindowsManager.Open<ColiseumVersusScreenController>(Const.COLISEUM_VERSUS_SCREEN_PREFAB, UILayer.OVERLAY)
            ?.Init(new ColiseumVersusScreenController.Config { ColiseumId = round.Id, OpponentId = opponent.OpponentId, OpponentMercs = [.. opponent.Mercenaries.Values] });
    });

    [SampleScreen(Player = "Veteran")]
    public static void ArenaVictory() => OpenSummary(SimSystem.ResultTypes.WIN, 460);

    [SampleScreen(Player = "Veteran")]
    public static void ArenaDefeat() => OpenSummary(SimSystem.ResultTypes.LOSS, -12);

    [SampleScreen(Player = "Veteran")]
    public static void SiegeOrArena() => WindowsManager.Open(Const.PVP_SELECT_SCREEN_PREFAB, UILayer.POPUP);

    private static void OpenArena(ColiseumWindowController.TabName tab) =>
        WindowsManager.Open<ColiseumWindowController>(Const.COLISEUM_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Configure(new ColiseumWindowController.Config { PreviousTab = -1, CurrentTab = (int)tab });

    private static void OpenRound(TabName tab) => WithRound(round => OpenRound(round, tab));

    private static ColiseumInfoWindowController? OpenRound(Coliseum round, TabName tab)
    {
        var window = WindowsManager.Open<ColiseumInfoWindowController>(Const.COLISEUM_INFO_SCREEN_PREFAB, UILayer.POPUP);
        bool isOpen = Coliseums.UserColiseum.Progress.ContainsKey(round.Id);
        window?.Configure(new ColiseumInfoWindowController.Config { Coliseum = round, DefaultTab = tab, IsOpen = isOpen });
        return window;
    }

    private static IEnumerator<Wait> OpenParty(ColiseumInfoWindowController window)
    {
        yield return Wait.Until(() => window.IsIntroComplete);
        window.GetInChildren<ColiseumMainTabController>()?.OnBattleButtonPressed();
    }

    private static void OpenSummary(SimSystem.ResultTypes result, int points) => WithRound(round =>
        WindowsManager.Open<ColiseumResultsScreenController>(Const.COLISEUM_RESULTS_PREFAB, UILayer.POPUP)
            ?.Init(new ColiseumResultsScreenController.Config { MatchResult = result, TimeTaken = 74, DeltaPoints = points, ColiseumId = round.Id }));

    /// <param name="open">Gets the round that is running.</param>
    private static void WithRound(Action<Coliseum> open) => Coliseums.GetAllColiseums((_, rounds) =>
    {
        if (rounds?.Find(round => Coliseums.IsColiseumAvailable(round.Id)) is not { } running)
            return;
        Coliseums.SetCurrentColiseum(running.Id);
        open(running);
    });

    private static void WithOpponents(Action<Coliseum> open) => WithRound(round =>
    {
        var party = Coliseums.GetCurrentPartyIds();
        party.Clear();
        party.AddRange(ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false).Take(3).Select(hero => hero!.ID));
        Coliseums.FindOpponents(round.Id, party, _ => open(round));
    });
}
