/*
 * Plays the castle siege through taps and keys, against a Server whose answers and stored player
 * the tests can change, and checks which window ends up in front and what SiegeManager holds.
 * Tests that search start from OpenHome and often go on with FindOpponent, which needs the page
 * that OpenHome leaves in front. The Until helpers wait for a condition, so the order of waits and
 * asserts matters. A second SignIn shows what outlasts a session, and Pass moves time on towards a
 * season's end.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Siege;

public sealed class SiegeHomeTests : HubTest
{
    [Fact]
    public void The_hub_leads_through_the_party_to_an_opponent()
    {
        OpenHome();
        var opponent = FindOpponent();

        Assert.NotNull(Sieges.Siege!.OpponentInfo);
        Assert.Equal(Stat.SiegeSeason, Prefs.GetText(Const.SIEGE_SEASON_KEY));
        Assert.Equal(ButtonState.DISABLED, FindButton.state);
        opponent.OnBackButton();
        UntilFront<AlertController>();
        Tap("Leave");
        UntilFront<SiegeMainTabsController>();
        Assert.Equal(ButtonState.ACTIVE, FindButton.state);
    }

    [Fact]
    public void Escape_during_the_search_loses_no_opponent()
    {
        OpenHome();
        Tap("FindOpponentButton");
        UntilFront<PartyManagementWindowController>();
        Tap("StartButton");
        Until(() => Find<SiegeSearchOpponentController>() != null);
        // Escape is pressed only while the search window exists. A press on the overview that
        // follows could ask whether to leave, and so bring up the very alert that must not be
        // there.
        while (Find<SiegeSearchOpponentController>() != null)
            PressKey(Key.Escape);
        UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.Null(Find<AlertController>());
    }

    [Fact]
    public void An_opponent_does_not_wait_for_the_players_own_castle()
    {
        OpenHome();
        var answer = new TaskCompletionSource();
        // Holds back the answer, not the request, and only once the page is open. FindOpponent has
        // to finish while the castle is still on its way; the answer is then let go so that the
        // client can come to rest.
        Server.Faults.Next("/castle/get", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        FindOpponent();
        answer.SetResult();
        UntilIdle();
    }

    [Fact]
    public void A_search_that_fails_can_be_tried_again()
    {
        OpenHome();
        Tap("FindOpponentButton");
        var party = UntilFront<PartyManagementWindowController>();
        // The client doesn't know yet that the torches are gone.
        Stored(player =>
        {
            player.Pay(ItemKeys.PvpEnergy, player.Balance(ItemKeys.PvpEnergy));
            return true;
        });
        _ = Errors;
        Tap("StartButton");
        // The window has to be seen before its end is awaited, or the second wait would be over
        // before the search had begun.
        Until(() => Find<SiegeSearchOpponentController>() != null);
        Until(() => Find<SiegeSearchOpponentController>() == null);

        Assert.False(party.Destroyed);
        Assert.Equal((ButtonState.ACTIVE, ButtonState.ACTIVE), (FindButton.state, StartButton.state));
        Assert.Null(Find<SiegeOpponentOverviewWindowController>());
    }

    [Fact]
    public void A_paid_opponent_waits_while_the_game_is_closed_until_he_is_left()
    {
        Get<SiegeManager>().EquipAttackTalent(0, "attack_pebbles");
        OpenHome();
        FindOpponent();
        string first = Sieges.Siege!.OpponentInfo!.Id;
        Tap("NextOpponentButton");
        // The overview is already in front for the first opponent, so only the change of Id shows
        // that the next one has come.
        Until(() => Sieges.Siege.OpponentInfo.Id != first);
        UntilFront<SiegeOpponentOverviewWindowController>();
        string opponent = Sieges.Siege.OpponentInfo.Id;

        // OpenHome is not used after this sign-in: it waits for the siege's page in front, and the
        // waiting opponent may keep that page covered.
        SignIn();
        EnterHub();
        // He may lie above the siege's page from its first frame on.
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleSiege);
        var waiting = UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.Equal((opponent, "attack_pebbles"), (Sieges.Siege!.OpponentInfo!.Id, Sieges.EquippedTalents[0]));
        Assert.EndsWith(">100", Text("NextOpponentButton"));
        waiting.OnBackButton();
        UntilFront<AlertController>();
        Tap("Leave");
        UntilFront<SiegeMainTabsController>();
        Assert.Equal(ButtonState.ACTIVE, FindButton.state);

        SignIn();
        EnterHub();
        OpenHome();
        UntilFront<SiegeMainTabsController>();
        Assert.Null(Find<SiegeOpponentOverviewWindowController>());
    }

    [Fact]
    public void An_opponent_whose_name_never_arrived_waits_too()
    {
        var party = Get<PartyManager>().GetMainParty(includeEmpty: false).ConvertAll(hero => hero!.ID);
        // The server has taken the torch, and the client has heard nothing of it.
        string opponent = Await(Get<SiegeService>().RegisterPartyAndGetOpponent(party, []))!.OpponentInfo!.Id;

        SignIn();
        EnterHub();
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleSiege);
        UntilFront<SiegeOpponentOverviewWindowController>();
        Assert.Equal(opponent, Sieges.Siege!.OpponentInfo!.Id);
    }

    /// <summary>
    /// A link names a tab and, after a colon, a list on it. Case counts: "History" opens the
    /// history, while "history" falls back to the same page as an empty link.
    /// </summary>
    [Theory]
    [InlineData("History", "SiegeHistoryListController", "Visits")]
    [InlineData("Leaderboards:Previous", "SiegeLeaderboardListController", "590")]
    [InlineData("history", "SiegeController", "Your party")]
    [InlineData("", "SiegeController", "Your party")]
    public void A_link_opens_a_page_and_a_list_on_it(string link, string page, string text)
    {
        Open<SiegeMainTabsController>(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP, home => home.GoTo(link));
        // Pages are compared by the plain name of their type, so whoever renames such a class must
        // change the strings above too.
        Until(() => Scenes.All<Component>().Any(component => component.GetType().Name == page));
        Until(() => Shows(text));
    }

    /// <summary>
    /// Closing all windows on the way in makes the valley the origin; leaving them open makes it
    /// the castle's menu. That origin has to outlast Unload, which clears the windows before the
    /// siege mode is shown again.
    /// </summary>
    [Theory]
    [InlineData(true, typeof(HubUIController))]
    [InlineData(false, typeof(CastleMainMenuWindowController))]
    public void After_a_siege_the_way_back_leads_to_where_the_player_came_from(bool fromValley, Type origin)
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleSiege, closeAllWindows: fromValley);
        UntilFront<SiegeMainTabsController>();
        HubMode.Unload(clearWindows: true);
        HubMode.ShowHubMode(new() { CombatModeType = CombatModeTypes.SIEGE });
        UntilFront<SiegeMainTabsController>().OnBackButton();
        Until(() => WindowsManager.Instance!.GetTopWindowConfig()?.winController?.GetType() == origin);
    }

    [Fact]
    public void After_a_test_of_the_defence_the_castle_is_open_and_its_way_back_leads_to_the_valley()
    {
        HubMode.Unload(clearWindows: true);
        HubMode.ShowHubMode(new() { CombatModeType = CombatModeTypes.SIEGE, IsSiegeTest = true });
        UntilFront<CastleOverviewWindowController>().OnBackButton();
        UntilFront<HubUIController>();
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(10, true)]
    [InlineData(30, false)]
    public void An_ended_season_is_shown_once_with_its_rewards(int daysLater, bool hasReadLetter)
    {
        SiegeSeasonEndWindowManager.StoreSeason();
        Assert.False(SiegeSeasonEndWindowManager.HasSeasonEnded(Stat.SiegeSeason));
        Pass(TimeSpan.FromDays(daysLater));
        Assert.True(SiegeSeasonEndWindowManager.HasSeasonEnded(Stat.SiegeSeason));
        if (hasReadLetter)
        {
            // Empties the mail first, so that the window has to say the reward is taken. The loop
            // runs over a copy because claiming may change MailGifts.
            var mail = Get<GiftsNewsManager>();
            Call<GetGiftsAndNewsResponse>(mail.GetGiftsAndNews);
            foreach (var letter in mail.MailGifts.ToList())
                Call<ClaimGiftResponse>(done => mail.ClaimGift(letter, done));
        }

        var showing = App.Run(SiegeSeasonEndWindowManager.DisplaySiegeSeasonEndScreen());
        var window = UntilFront<SiegeSeasonEndWindowController>();
        Assert.Matches(@"^You came \d+\w\w$", Text("RankingText"));
        Assert.True(Shows("Ladder League") && Shows("3,000"));
        Assert.Equal((!hasReadLetter, hasReadLetter), (Shows("To the mailbox"), Shows("You have taken your reward")));
        // The season already counts as shown while its window is open, though the routine that
        // shows it runs on until the window is left.
        Assert.False(SiegeSeasonEndWindowManager.HasSeasonEnded(Stat.SiegeSeason));
        Assert.False(showing.Done);
        window.GoToLeaderBoards();
        Until(() => showing.Done);
        UntilFront<SiegeMainTabsController>();
    }

    [Fact]
    public void A_season_that_ends_before_an_open_castle_is_followed_by_the_next()
    {
        OpenHome();
        var home = Find<SiegeMainTabsController>()!;
        home.GoTo("Leaderboards");
        Until(() => Find<SiegeLeaderboardListController>()?.CellCount() > 0);
        home.GoTo("Overview");
        Frame(40);
        int end = Sieges.SeasonEndTime;
        // Stops 60 seconds before the end, which leaves time for a search in the old season. The
        // later step of 61 seconds crosses the end by one second while the opponent is open, and
        // he must stay.
        Pass(TimeSpan.FromSeconds(end - RecordContext.Current.Now - 60));
        var opponent = FindOpponent();
        Pass(TimeSpan.FromSeconds(61));
        UntilIdle();
        Assert.NotNull(Sieges.Siege!.OpponentInfo);

        opponent.Close();
        Until(() => Sieges.SeasonEndTime > end);
        Assert.StartsWith("Ends in 13d", Text("Timer"));
    }

    [Fact]
    public void A_season_that_ended_over_the_open_game_is_shown_before_the_next_search()
    {
        SiegeSeasonEndWindowManager.StoreSeason();
        OpenHome();
        Pass(TimeSpan.FromDays(10));
        Tap("FindOpponentButton");
        UntilFront<SiegeSeasonEndWindowController>();
        Assert.Matches(@"^You came \d+\w\w$", Text("RankingText"));
        PressKey(Key.Escape);
        UntilFront<PartyManagementWindowController>();
    }

    [Fact]
    public void The_rankings_are_as_old_as_the_last_answer()
    {
        OpenHome();
        UntilIdle();
        // Three minutes pass, and changing tabs must not make the rankings look younger. The call
        // for an empty siege does, by the time it returns.
        Pass(TimeSpan.FromMinutes(3));
        foreach (string tab in new[] { "History", "Overview" })
        {
            Find<SiegeMainTabsController>()!.GoTo(tab);
            Frame(40);
        }
        Assert.True(Shows("Rankings updated 3 minutes ago"));

        Call<Brask.Client.Model.Siege>(Sieges.CreateEmptySiege);
        Assert.False(Shows("Rankings updated 3 minutes ago"));
    }

    /// <summary>
    /// Looked up at each use and not kept, so that a test which signs in again asks for the manager
    /// afresh.
    /// </summary>
    private static SiegeManager Sieges => Get<SiegeManager>();

    private static ButtonBaseController FindButton => Scenes.Find("FindOpponentButton")!.Get<ButtonBaseController>()!;

    private static ButtonBaseController StartButton => Scenes.Find("_StartButton")!.Get<ButtonBaseController>()!;

    /// <summary>
    /// Expects the siege's page in front with an active search button. It doesn't work once a
    /// stored season has ended, because the season's window then comes before the party's.
    /// </summary>
    private SiegeOpponentOverviewWindowController FindOpponent()
    {
        Tap("FindOpponentButton");
        UntilFront<PartyManagementWindowController>();
        Tap("StartButton");
        return UntilFront<SiegeOpponentOverviewWindowController>();
    }

    /// <summary>
    /// Waits for the window, then for the page inside it, then 40 frames more. Use it only where no
    /// opponent waits, as he would lie in front of the tabs.
    /// </summary>
    private void OpenHome()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleSiege);
        UntilFront<SiegeMainTabsController>();
        Until(() => Find<SiegeController>() != null);
        Frame(40);
    }
}
