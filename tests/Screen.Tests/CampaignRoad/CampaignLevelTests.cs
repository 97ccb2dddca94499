/*
 * Plays the windows around one campaign level with taps and keys, then compares what the client
 * shows with what the server has stored. The constructor loads the campaigns first, because
 * OpenLevel looks up the player's record in CampaignManager and then waits for the level window.
 * From there a test goes on to raids, the support hero or the party, while the dungeon tests start
 * at the hub's Dungeons button. Server.Faults and Refusing hold back or refuse single requests, so
 * that a test can act in between. The two theories at the end call static calculations and open no
 * window.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.CampaignRoad;

/// <summary>Raids, borrowed heroes and daily dungeons of a player who has won everything.</summary>
public sealed class CampaignLevelTests : HubTest
{
    private const string LEVEL = "campaign_normal_ch1_4";

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each. Without the loaded list,
    /// GetUserCampaignLevel in OpenLevel would have no record to find.
    /// </summary>
    public CampaignLevelTests() =>
        Call<List<Campaign>>(done => Get<CampaignManager>().GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, done));

    [Fact]
    public void A_raid_costs_one_ticket_for_each_repetition_and_a_refused_one_can_be_tried_again()
    {
        _ = Errors;
        OpenLevel(LEVEL);
        Tap("RaidButton");
        UntilFront<CampaignRaidWindowController>();
        int tickets = Tickets();

        // The refusal ends with this block, so the ten raids further down reach the normal route
        // again.
        using (Refusing("/battle/Raid"))
        {
            Tap("SingleRaidButton");
            // The refused request has to be over before the block restores the route, or it could
            // be answered normally.
            UntilIdle();
        }
        Assert.Equal(tickets, Tickets());
        // A refusal may leave alerts in front of the raid window. The pause lets a closed one
        // leave, so that Front names the next window and not the same alert again.
        while (Front is AlertController alert)
        {
            alert.Close();
            Frame(30);
        }

        Tap("MultipleRaidButton");
        Until(() => Shows("10 × done"));
        // The client's count and the stored one must both fall by ten: from 50 tickets, both read
        // 40.
        Assert.Equal(tickets - 10, Tickets());
        Assert.Equal(tickets - 10, Stored(player => player.Stat.RaidTickets));
        PressKey(Key.Escape);
        UntilFront<LevelInfoController>();
    }

    [Fact]
    public void A_raid_that_lacks_tickets_is_grey_and_says_so_until_there_are_enough()
    {
        // Four tickets pay for a single raid but not for ten, so only the second button turns
        // grey.
        SetTickets(4);
        OpenLevel(LEVEL);
        Tap("RaidButton");
        UntilFront<CampaignRaidWindowController>();
        Assert.Equal((false, true), (LooksDisabled("_SingleRaidButton"), LooksDisabled("_MultipleRaidButton")));

        // The grey is only a look: the button still takes the tap, and answers with a callout
        // instead of a raid.
        Tap("MultipleRaidButton");
        Until(() => GlobalCalloutsController.CurrentCallout?.Text == Texts.Localize("ID_ERROR_NOT_ENOUGH_RAID_TICKETS"));
        Assert.IsType<CampaignRaidWindowController>(Front);

        // Ten is the exact price, so this also checks the limit itself. The window stays open and
        // must follow the event.
        SetTickets(10);
        Assert.False(LooksDisabled("_MultipleRaidButton"));

        static bool LooksDisabled(string button) => Scenes.Find(button)!.Get<ButtonBaseController>()!.LooksDisabled;

        // Changes only the client's number. The broadcast is what makes an open window look at it
        // again; the server still has its old count, so a raid after this would not be a fair
        // check.
        static void SetTickets(int count)
        {
            Get<IUserStatProvider>().UserStat!.RaidTickets = count;
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.USER_STATS_UPDATED);
        }
    }

    [Fact]
    public void The_strongest_rested_hero_comes_along_and_a_resting_one_can_be_woken()
    {
        var level = OpenLevel(LEVEL);
        var support = Find<SupportMercenaryWidgetController>()!;
        // The support hero is chosen some time after the window opens, and until then the id is
        // null.
        Until(() => support.GetSupportMercenaryId() != null);
        string strongest = support.GetSupportMercenaryId()!;

        // A tap on the chosen hero's card sends him away, and a second tap brings him back.
        TapCard(strongest);
        Assert.Null(support.GetSupportMercenaryId());
        TapCard(strongest);
        Assert.Equal(strongest, support.GetSupportMercenaryId());
        level.Close();

        // The hero is borrowed directly on the server, so the client learns that he rests only
        // through the request that follows. Both must come before the level is opened again, as
        // the choice is made then.
        Stored(player => player.BorrowSupport(strongest));
        Call(done => Get<MercenaryManager>().GetSupportIds(done));
        OpenLevel(LEVEL);
        // The first level window was closed, and its widget with it, so the new window's widget
        // has to be looked up.
        support = Find<SupportMercenaryWidgetController>()!;
        Until(() => support.GetSupportMercenaryId() is { } id && id != strongest);
        int gems = GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium);
        // The resting are at the end.
        Find<CharacterCardListView>()!.SetScrollViewIndex(Find<CharacterCardListView>()!.CellCount() - 1);
        // A tap on a resting hero does not choose him but opens the offer to wake him.
        TapCard(strongest);
        UntilFront<SupportMercenaryRechargeWindowController>();
        Tap("RechargeButton");
        UntilFront<LevelInfoController>();
        // Waking him for 10 gems also chooses him, with no further tap on his card.
        Assert.Equal(strongest, support.GetSupportMercenaryId());
        Assert.Equal(gems - 10, GameCurrency.GetUserCurrencyValue(GameCurrency.Type.Premium));
    }

    [Fact]
    public void A_look_at_an_own_hero_changes_nothing_about_the_borrowed_one()
    {
        var level = OpenLevel(LEVEL);
        Until(() => Find<SupportMercenaryWidgetController>()!.GetSupportMercenaryId() != null);
        // Sends the borrowed hero away. This empty choice is what has to survive the visit to the
        // other screen.
        TapCard(Find<SupportMercenaryWidgetController>()!.GetSupportMercenaryId()!);

        Tap(level.GetInChildren<UICharacterPartyView>()!.CharacterCards[1].Get<ButtonBaseController>()!);
        UntilFront<CharacterInfoController>();
        PressKey(Key.Escape);
        UntilFront<LevelInfoController>();
        // The window may load its list again on return. A check before that is finished could pass
        // although the hero is chosen again a moment later.
        UntilIdle();
        Until(() => Find<CharacterCardListView>()?.CellCount() > 0);

        Assert.Null(Find<SupportMercenaryWidgetController>()!.GetSupportMercenaryId());
    }

    [Fact]
    public void The_borrowed_hero_comes_along_after_a_look_at_an_own_one()
    {
        OpenLevel(LEVEL);
        Until(() => Find<SupportMercenaryWidgetController>()!.GetSupportMercenaryId() != null);
        string support = Find<SupportMercenaryWidgetController>()!.GetSupportMercenaryId()!;
        Tap("_StartButton");
        UntilFront<PartyManagementWindowController>();
        // Opens the hero's screen on top of the party directly, without a tap on a card.
        PartyManagementMode.ShowPartyMode(new()
        {
            RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo,
            UserMercenary = Get<MercenaryManager>().UserMercenaries.Mercenaries![0],
        });
        UntilFront<CharacterInfoController>();
        PressKey(Key.Escape);
        UntilFront<PartyManagementWindowController>();
        // The level window still exists behind the party. The search includes inactive objects
        // because a hidden ribbon would otherwise not be found at all.
        Assert.False(Find<LevelInfoController>()!.Object.FindDescendant("Ribbon", inactive: true)!.ActiveInTree);

        Tap("_StartButton");
        // A story may come before the battle, so each check presses Skip if it can be reached.
        // Press just returns false when there is no such button.
        Until(() =>
        {
            Press("Skip");
            return GameModeManager.Instance!.CurrentModeType == GameModeManager.GameModeType.CombatMode;
        });
        // The support hero rests only after he has been used, so his id among the cooldowns shows
        // that the battle was started with him.
        Call(done => Get<MercenaryManager>().GetSupportIds(done));
        Assert.Contains(support, Get<MercenaryManager>().SupportIdCoolDownInfo.Keys);
    }

    [Fact]
    public void A_daily_dungeon_can_be_played_once()
    {
        var oilCellar = Tables.ChapterLevels.FindByPK("timedungeon_normal_oilcellar_1")!;
        // Marked on the server before the list is opened. The tap must then end in a message, with
        // the list still in front and no level window.
        Stored(player => new CampaignProgress(player).Find(oilCellar)!.HasBeenPlayed = true);

        Tap("Dungeons");
        UntilFront<DailyDungeonListController>();
        Tap("Save the Oil");
        Until(() => Shows("Done for today"));
        Assert.IsType<DailyDungeonListController>(Front);
    }

    /// <summary>
    /// The Dungeons button opens the map first and the list on top of it, so Escape uncovers one
    /// after the other.
    /// </summary>
    [Fact]
    public void The_way_back_from_the_daily_dungeons_leads_over_the_map()
    {
        Tap("Dungeons");
        UntilFront<DailyDungeonListController>();
        PressKey(Key.Escape);
        UntilFront<CampaignWindowController>();
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
    }

    [Fact]
    public void A_battle_is_started_once_although_the_party_changes_meanwhile()
    {
        Tap("Dungeons");
        UntilFront<DailyDungeonListController>();
        Tap("Save the Oil");
        UntilFront<LevelInfoController>();
        Tap("_StartButton");
        UntilFront<PartyManagementWindowController>();
        int starts = 0;
        // Counts the requests to start a battle and holds each on a task that never ends, so the
        // first start stays open for the whole test. The comparison with zero is always true and
        // only lets the count happen within the condition. All other requests get null and pass.
        Server.Faults.Rule = (path, stage) => path == "/battle/start" && stage == FaultStage.Request && ++starts > 0 ? Fault.DelayUntil(new TaskCompletionSource().Task) : null;
        Tap("_StartButton");
        Frame(10);

        // The party changes while the start is still open. If that made the button work again, the
        // next tap would send a second request.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PARTY_UPDATED);
        Frame(30);
        TapOver("_StartButton");
        Frame(60);

        Assert.Equal(1, starts);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_else_opens_on_the_way_to_the_daily_dungeons(bool isInterrupted)
    {
        var answer = new TaskCompletionSource();
        // The list of dungeons waits for this answer, which keeps the player on the map long
        // enough to try another button.
        Server.Faults.Next("/timed-dungeon/GetTimedDungeons", FaultStage.Answer, Fault.DelayUntil(answer.Task));
        Tap("Dungeons");
        Until(() => Front is CampaignWindowController { IsIntroComplete: true });
        if (isInterrupted)
        {
            // An alert that comes and goes puts the map in front a second time, which must not
            // free the other buttons either.
            var alert = Alert.Show(new() { Title = "A letter", Message = "has come" })!;
            UntilFront<AlertController>();
            alert.Close();
            Until(() => alert.Destroyed);
        }
        Frame(30);
        TapOver("TopBarWidget_BtnHelp(Clone)");
        Frame(30);
        // Only now can the dungeons open. A help window that had slipped in before would still be
        // found below.
        answer.SetResult();
        UntilFront<DailyDungeonListController>();
        Assert.Null(Find<HelpWindowController>());
    }

    [Fact]
    public void When_a_daily_dungeon_closes_the_coming_one_counts_down_to_its_opening()
    {
        Tap("Dungeons");
        UntilFront<DailyDungeonListController>();
        // The latest end counts, since any dungeon still open would go on showing its own
        // remaining time.
        double end = Get<TimedDungeonsManager>().GetTimedDungeons().Max(dungeon => dungeon.AdjustedEndTime);
        Frame(seconds: end - Get<ITimeProvider>().GetUTCTime() - 1.5);
        Assert.True(Shows("Open for 01s"));

        Frame(2, seconds: 1);

        Assert.False(Shows("Open for 01s"));
        Assert.True(Shows("Opens in 00s"));
    }

    /// <summary>
    /// Each character is a cell: a star has a record, a dot has none. "**." gives 1, the last cell
    /// with a record. "***" gives 2, but 0 once the star is won, as nothing is left to come next.
    /// </summary>
    [Theory]
    [InlineData("*", false, 0)]
    [InlineData("*..", false, 0)]
    [InlineData("**.", false, 1)]
    [InlineData("***", false, 2)]
    [InlineData("***", true, 0)]
    public void The_list_begins_at_the_level_that_comes_next(string open, bool lastHasStar, int expected)
    {
        var level = Tables.ChapterLevels.FindByPK(LEVEL)!;
        // All cells with a record share this one, so the star counts for each of them.
        var record = new CampaignLevel { Lid = LEVEL, Stars = { [level.GetStarObjective(0)] = lastHasStar } };

        var levels = open.Select(state => new LevelCellController.Config { LevelModel = level, CampaignLevel = state == '*' ? record : null });

        Assert.Equal(expected, CampaignLevelsController.FindHighlighted([.. levels]));
    }

    /// <summary>
    /// The band is the number of limits that the party reaches, in percent of the recommended
    /// might. 79 of 100 stays below the limit of 80 and gives 0, 80 reaches it and gives 1, and 130
    /// passes all three. A recommended might of zero gives the top band.
    /// </summary>
    [Theory]
    [InlineData(79, 100, 0)]
    [InlineData(80, 100, 1)]
    [InlineData(130, 100, 3)]
    [InlineData(500, 0, 3)]
    public void The_partys_might_tells_how_hard_the_level_will_be(int party, int recommended, int band) =>
        Assert.Equal(band, CampaignEnemyInfoWidget.GetDifficultyBand(party, recommended, [80, 100, 120]));

    private static int Tickets() => GameCurrency.GetUserCurrencyValue(GameCurrency.Type.RaidTickets);

    /// <summary>
    /// Lists build their cards late, so this waits for the card and keeps it from within the
    /// condition. The card must be among those the list has built; for a hero further down, scroll
    /// first.
    /// </summary>
    private void TapCard(string heroId)
    {
        UICharacterCardView? card = null;
        Until(() => (card = Scenes.All<UICharacterCardView>().Find(shown => shown.UserMercenary?.ID == heroId)) != null, "the hero's card");
        Tap(card!.Get<ButtonBaseController>()!);
    }

    /// <summary>
    /// Skips the map and the list of levels. The id must exist in the table; the result is in front
    /// and takes input.
    /// </summary>
    private LevelInfoController OpenLevel(string id)
    {
        CampaignLevelsController.OpenLevel(
            new() { LevelModel = Tables.ChapterLevels.FindByPK(id)!, CampaignLevel = Get<CampaignManager>().GetUserCampaignLevel(id) });
        return UntilFront<LevelInfoController>();
    }
}
