/*
 * Plays through the arena's windows: a season and its pages, the party, the opponents, and what
 * happens when time or coins run out. OpenSeason leads from the hub to the running season;
 * OpenOpponents builds on it, forms a party and fetches opponents before it opens their window.
 * The party lives in a list held by ColiseumManager, which FormParty extends directly. PassSeason
 * moves the clock relative to the end of the season that is current when it is called.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Coliseums;

public sealed class ColiseumScreenTests : HubTest
{
    private static ColiseumManager Coliseums => Get<ColiseumManager>();

    /// <summary>
    /// Looked up at each use, so it can mean another season after the clock has moved. Keep the id
    /// beforehand if the old season is still needed.
    /// </summary>
    private static Coliseum Running => Coliseums.GetColiseumById(Coliseums.CurrentColiseumId)!;

    private static ButtonBaseController NextButton => Scenes.Find("_NextButton")!.Get<ButtonBaseController>()!;

    [Fact]
    public void A_seasons_end_under_its_window_closes_it_to_fights_and_the_list_shows_the_next_season()
    {
        OpenSeason();
        string ended = Running.Id;
        // One second past the end: the open window must disable its button by itself.
        PassSeason(secondsLeft: -1);
        Until(() => NextButton.state == ButtonState.DISABLED);

        Find<ColiseumInfoWindowController>()!.OnBackButton();
        UntilFront<ColiseumWindowController>();
        Until(() => Shows("The Frost Ring") && !Shows("The Lantern Ring"), "the next season");
        UntilLoaded();
        Frame(30);
        Tap("Past");
        Until(() => Shows("The Lantern Ring"));
        Frame(30);
        Tap("Results");
        Until(() => Find<ColiseumLeaderboardWindowController>()?.CellCount() > 0);
        // The progress of the ended season must remain although the next one has begun.
        Assert.True(Coliseums.UserColiseum.Progress.ContainsKey(ended));
    }

    [Fact]
    public void An_arena_that_the_server_does_not_describe_leads_back_to_the_valley()
    {
        _ = Errors;
        // Lasts until the end of the test, so the arena never receives its description and
        // "Continue" has to lead back to the hub.
        using var refusal = Refusing("/coliseum/get");
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Coliseum);
        Tap("Continue");
        UntilFront<HubUIController>();
    }

    [Fact]
    public void Shortly_before_the_end_no_fight_begins_and_the_buttons_stay_usable()
    {
        _ = Errors;
        OpenSeason();
        FormParty();
        Tap("_NextButton");
        UntilFront<PartyManagementWindowController>();
        // The party window is already open when the last minute begins, so its start button still
        // works and the refusal comes from the server.
        PassSeason(secondsLeft: 60);
        Tap("_StartButton");
        Until(() => Shows("The gate is closing"), "the server's refusal");
        Frame(30);
        Tap("Continue");
        Until(() => Scenes.Find("_StartButton")!.Get<ButtonBaseController>()!.state == ButtonState.ACTIVE);

        Find<PartyManagementWindowController>()!.OnBackButton();
        UntilFront<ColiseumInfoWindowController>();
        // On this second try the party window must not open at all: the message appears over the
        // season's window, whose button stays active and interactable.
        Tap("_NextButton");
        Until(() => Shows("The gate is closing"));
        Assert.Null(Find<PartyManagementWindowController>());
        Assert.Equal((ButtonState.ACTIVE, true), (NextButton.state, NextButton.Interactable));
    }

    [Fact]
    public void After_a_look_at_a_hero_the_party_still_finds_opponents()
    {
        OpenSeason();
        FormParty();
        Tap("_NextButton");
        // Opens a hero's details from the party window and returns. The party must survive this
        // detour, or no opponents could be found for it.
        UntilFront<PartyManagementWindowController>().GetInChildren<UICharacterCardView>()!.ShowCharacterInfo();
        UntilFront<CharacterInfoController>().OnBackButton();
        UntilFront<PartyManagementWindowController>();
        Tap("_StartButton");
        UntilFront<ColiseumOpponentListWindowController>();
    }

    [Fact]
    public void A_restart_forgets_the_party()
    {
        OpenOpponents();
        Assert.Equal(3, Coliseums.GetCurrentPartyIds().Count);
        // Signing in again must begin with an empty party, although three heroes were chosen
        // before.
        SignIn();
        EnterHub();
        OpenSeason();
        Assert.Empty(Coliseums.GetCurrentPartyIds());
    }

    [Fact]
    public void Who_cannot_pay_the_entry_is_offered_coins_and_who_has_joined_needs_none()
    {
        // Takes away the whole balance. The player has already joined this season, so the party
        // window must open all the same.
        Arrange(player => player.Pay("sc", player.Balance("sc")));
        EnterHub();
        OpenSeason();
        Tap("_NextButton");
        UntilFront<PartyManagementWindowController>().OnBackButton();
        UntilFront<ColiseumInfoWindowController>();

        // Without progress he counts as not having joined. His coins are still gone, so the offer
        // must appear, and the failed entry must leave no progress behind.
        Arrange(player => player.State<UserColiseum>().Progress.Clear());
        EnterHub();
        OpenSeason();
        Tap("_NextButton");
        Until(() => Find<UpsellWindowController>() != null);
        Assert.Empty(Coliseums.UserColiseum.Progress);
    }

    [Fact]
    public void Each_page_shows_its_own_part_of_the_season()
    {
        OpenSeason();
        Assert.True(Shows("740 of 900 points"));
        Tap("Ranking");
        Until(() => Find<ColiseumLeaderboardListController>()?.CellCount() > 0 && Text("UserLeaderboardCell") != null);
        Assert.Contains(Scenes.All<Label>(), label => label.Text == "740 points");
        Tap("Rewards");
        Until(() => Find<QuestRewardListWidget>()?.CellCount() == 3);
        Tap("Heroes");
        Until(() => Find<SimpleCardCollectionController>() != null);
        Assert.Null(Find<QuestRewardListWidget>());
    }

    [Theory]
    [InlineData("Ready now")]
    [InlineData("Watch a film")]
    public void A_resting_hero_is_ready_again_for_gems_or_after_a_film(string cure)
    {
        OpenSeason();
        var (id, status) = Coliseums.UserColiseum.MercStats.First(entry => entry.Value.IsResting(Get<ITimeProvider>().GetUTCDateTime()));
        Assert.Equal(0, status.Energy);
        Tap("Heroes");
        Until(() => Find<SimpleCardCollectionController>() != null);
        // Builds the card by hand and passes it to the click handler, which spares the search for
        // this hero's cell in the collection.
        var card = new SceneObject("card", rect: true).Add<UICharacterCardView>();
        card.Init(new UICharacterCardView.Config { UserMercenary = Get<MercenaryManager>().GetUserMercenaryById(id), MercenaryStatusProvider = Coliseums });
        int gems = Stat.PremiumCurrency;
        Find<ColiseumInfoWindowController>()!.OnCharacterCollectionSelectionClick(null, card);
        Until(() => Shows(cure));
        // The label may continue after the name of the cure, while Tap is given the full text;
        // hence the search by its beginning.
        Tap(Scenes.All<Label>().First(label => label.Text.StartsWith(cure, StringComparison.Ordinal)).Text);
        Until(() => Coliseums.GetMercenaryStatus(id)!.Energy == 3);
        // Both cures restore the energy to 3, but the gems may fall only for "Ready now".
        Assert.Equal(cure == "Ready now", Stat.PremiumCurrency < gems);
    }

    [Fact]
    public void Other_opponents_cost_coins_and_leaving_them_is_asked_about()
    {
        var window = OpenOpponents();
        var first = GetNames();
        int coins = Stat.SoftCurrency;
        Tap("_RerollButton");
        Until(() => Stat.SoftCurrency == coins - 200);
        UntilLoaded();
        Until(() => !GetNames().SequenceEqual(first));
        // Another tap after the paid change must cost nothing: the balance stays 200 below the
        // start, not 400.
        TapOver("_RerollButton");
        UntilIdle();
        Assert.Equal(coins - 200, Stat.SoftCurrency);

        // The coin display must not lead to the store while opponents are waiting, and must do so
        // again once the player has left them.
        Assert.False(CoinsLeadToStore());
        window.OnBackButton();
        Until(() => Shows("Leave your opponents standing?"));
        Assert.False(window.IsClosing);
        Frame(30);
        Tap("Leave");
        Until(() => Find<ColiseumOpponentListWindowController>() == null);
        Assert.True(CoinsLeadToStore());
    }

    [Fact]
    public void The_end_of_a_season_leads_back_from_its_opponents()
    {
        OpenOpponents();
        Until(() => Shows("Ends in"));
        PassSeason(secondsLeft: -1);
        // The window must close by itself here, without the question that leaving by the back
        // button brings.
        Until(() => Find<ColiseumOpponentListWindowController>() == null);
        Until(() => NextButton.state == ButtonState.DISABLED);
    }

    private static bool CoinsLeadToStore() =>
        Get<OverlayController>().GetWidgetInstance<TopBarTooltipConfig>(OverlayWidgetConfig.WidgetType.SoftCurrency, checkCached: true)!.ShowButton;

    private static List<string> GetNames() =>
        Scenes.All<ColiseumOpponentListCell>().ConvertAll(cell => cell.Object.FindDescendant("_PlayerInfoWidget")!.FindDescendant("_Name")!.Get<Label>()!.Text);

    /// <summary>
    /// Adds to the list that the manager itself uses, so a second call without a new sign-in would
    /// make six heroes instead of three.
    /// </summary>
    private static void FormParty() => Coliseums.GetCurrentPartyIds().AddRange(Get<PartyManager>().MainParty.Take(3)!);

    /// <summary>
    /// secondsLeft is what remains afterwards; a negative number goes past the end. With 1000
    /// seconds to go, 60 lets 940 pass and -1 lets 1001 pass.
    /// </summary>
    private void PassSeason(int secondsLeft) => Pass(TimeSpan.FromSeconds(Running.End - RecordContext.Current.Now - secondsLeft));

    private ColiseumOpponentListWindowController OpenOpponents()
    {
        OpenSeason();
        FormParty();
        // The opponents must have been found before their window opens, since this path skips the
        // start button that otherwise requests them.
        Call(done => Coliseums.FindOpponents(Running.Id, Coliseums.GetCurrentPartyIds(), done));
        var config = new ColiseumOpponentListWindowController.Config { Coliseum = Running };
        return Open<ColiseumOpponentListWindowController>(Const.COLISEUM_OPPONENT_LIST_SCREEN_PREFAB, UILayer.POPUP, window => window.Init(config));
    }

    /// <summary>Opens the arena and the window of its running season.</summary>
    private void OpenSeason()
    {
        SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Coliseum);
        UntilFront<ColiseumWindowController>();
        Until(() => Find<ColiseumCellWidget>() != null);
        Tap("Enter");
        UntilFront<ColiseumInfoWindowController>();
        Until(() => Find<ColiseumMainTabController>() != null);
        UntilIdle();
    }
}
