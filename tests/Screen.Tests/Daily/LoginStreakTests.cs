/*
 * Tests the daily challenge in which each evening is claimed by opening its window, along with the
 * counting of streaks. Most tests move the clock under an open or closed window and then compare
 * the manager's day states with the texts on screen. OpenStreak fetches the events before it
 * navigates, because the feature is opened with the key of the event. When the evenings are over,
 * the manager holds the next event, so Info then describes that one.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Daily;

/// <summary>The veteran is on the fourth of fourteen evenings and has missed the third.</summary>
public sealed class LoginStreakTests : HubTest
{
    private static DailyChallengesEventManager Manager => Get<DailyChallengesEventManager>();

    /// <summary>
    /// Single throws unless exactly one event is present. The value is read anew each time, so
    /// after the last evening it is the following event.
    /// </summary>
    private static UserDailyChallengeEventInfo Info => Manager.userDailyChallengeEvent!.Events.Values.Single();

    [Fact]
    public void Opening_claims_today_and_a_missed_evening_is_bought_back_once()
    {
        OpenStreak();
        // Nothing is tapped for this: opening the window is enough to claim the fourth evening.
        Until(() => Info.Days["4"] == DailyChallengeDayState.Claimed);
        Assert.True(Shows("An evening is missing"));
        int premium = Stat.TotalPremiumCurrency;

        Tap("_RestoreButton");
        var window = UntilFront<DailyChallengeRestoreWindowController>();
        // Both windows have a button of this name. The first tap only opens the question, and this
        // one, with the question in front, pays the 10.
        Tap("_RestoreButton");
        Until(() => window.Destroyed);
        Until(() => Shows("4 of 7"));
        Assert.Equal(premium - 10, Stat.TotalPremiumCurrency);
        Assert.Equal(DailyChallengeDayState.Claimed, Info.Days["3"]);
    }

    [Fact]
    public void Each_midnight_under_the_open_window_claims_the_next_evening_until_the_last_has_passed()
    {
        OpenStreak();
        UntilIdle();
        Pass(TimeSpan.FromDays(1));
        Until(() => Info.Days["5"] == DailyChallengeDayState.Claimed);
        Assert.True(Shows("Next day in"));

        // The fifth evening plus nine days is the fourteenth, the last. It is still claimed and
        // the closing text must not show yet; one day more brings it.
        Pass(TimeSpan.FromDays(9));
        Until(() => Info.Days["14"] == DailyChallengeDayState.Claimed);
        UntilIdle();
        Assert.False(Shows("That was the last day."));

        Pass(TimeSpan.FromDays(1));
        Until(() => Shows("That was the last day."));
        // The manager has moved on to the next event while the open window keeps the title of the
        // old one, without a button to restore.
        Assert.Equal("seven_soups", Info.GId);
        Assert.True(Shows("Fourteen Evenings"));
        Assert.True(Scenes.Find("_RestoreButton") is not { ActiveInTree: true });
    }

    [Fact]
    public void The_question_about_a_missed_evening_stays_unpaid_when_the_evenings_are_over()
    {
        _ = Errors;
        OpenStreak();
        Tap("_RestoreButton");
        var question = UntilFront<DailyChallengeRestoreWindowController>();
        // Four plus eleven is fifteen, one day past the end, with the question still open.
        Pass(TimeSpan.FromDays(11));
        // Noted after the days have passed, so that only an error caused by the tap ends the wait
        // below.
        var (premium, errors) = (Stat.TotalPremiumCurrency, Errors.Count);

        Tap("_RestoreButton");

        Until(() => Errors.Count > errors);
        UntilIdle();
        Assert.False(question.Destroyed || question.IsClosing);
        Assert.Equal(premium, Stat.TotalPremiumCurrency);
    }

    [Fact]
    public void When_the_evenings_end_over_the_open_valley_its_button_leads_to_what_runs_next()
    {
        UntilFront<HubUIController>();
        // The streak window was not opened here, so the hub's own button has to notice that the
        // event changed.
        Pass(TimeSpan.FromDays(11));
        Tap("Presents");
        UntilFront<DailyChallengeEventWindowController>();
        Until(() => Shows("Seven Soups"));
        Until(() => Info.Days["1"] == DailyChallengeDayState.Claimed);
    }

    [Fact]
    public void Evenings_on_which_the_game_was_left_open_are_ticked_and_so_is_today()
    {
        // Two days pass with the window closed, and the gifts are fetched between them. The fourth
        // evening becomes the sixth, and both the fourth and the fifth must be ticked.
        Pass(TimeSpan.FromDays(1));
        Get<GiftsNewsManager>().GetGifts();
        UntilIdle();
        Pass(TimeSpan.FromDays(1));
        GoToFeature(Feature.DailyChallengeEvent, Manager.userDailyChallengeEvent!.Events.Keys.Single());
        // The third was missed before.
        string[] ticked = ["Day 1", "Day 2", "Day 4", "Day 5", "Day 6"];
        // SequenceEqual also checks the order of the cells, and a tick on the third day would fail
        // it.
        Until(() => Scenes.All<DailyChallengeRewardCell>().Where(cell => cell.Object.FindDescendant("_CompleteState") != null)
            .Select(cell => cell.GetInChildren<Label>()!.Text).SequenceEqual(ticked));
        Assert.Single(Scenes.All<Label>(), label => label.ShownText == "Missed");
    }

    [Fact]
    public void Whoever_leaves_a_login_popup_for_the_store_is_not_followed_by_the_next_one()
    {
        HubMode.ShowHubMode(new() { IsLogin = true }, Find<HubMode>());
        UntilFront<DailyChallengeEventWindowController>();
        UntilIdle();
        Get<OverlayController>().GetWidgetInstance<TopBarTooltipConfig>(OverlayWidgetConfig.WidgetType.SoftCurrency)!.OnClickTopBar();
        Until(() => Find<TopBarTooltipWidget>() != null);
        Find<TopBarTooltipWidget>()!.GetInChildren<GoToFeatureComponent>()!.GoToFeature();
        UntilFront<StoreWindowController>();

        UntilIdle();
        // Gives a further login popup time to appear; the store must still be in front afterwards.
        Frame(60);
        UntilFront<StoreWindowController>();
        Assert.Null(Find<DailyLoginWindowController>());
    }

    [Theory]
    [InlineData("CCIDU", "Complete Complete Restore Animate Upcoming", 0, false, false)]
    [InlineData("CCCDU", "Complete Complete Complete Animate Upcoming", 4, true, false)]
    [InlineData("CCCC", "Complete Complete Complete Complete", 4, true, true)]
    [InlineData("C-CI", "Complete Restore Complete Incomplete", 0, false, false)]
    public void A_row_of_days_counts_up_to_the_fourth_which_is_today(string days, string states, int streak, bool isActive, bool isComplete)
    {
        var helper = new StreakHelper();
        var counted = days.Select((day, index) => helper.Count(3 - index, GetState(day), canBeRestored: true)).ToList();
        Assert.Equal(states, string.Join(' ', counted));
        Assert.Equal((streak, isActive, isComplete), (helper.CurrentStreak, helper.StreakActive, helper.StreakComplete));
    }

    private static string? GetState(char day) => day switch
    {
        'C' => DailyChallengeDayState.Claimed,
        'D' => DailyChallengeDayState.Completed,
        '-' => null,
        _ => DailyChallengeDayState.Incomplete,
    };

    private void OpenStreak()
    {
        // The key used on the next line comes from this answer, so the call has to be finished
        // first.
        Call(Manager.GetUserDailyChallengeEvent);
        GoToFeature(Feature.DailyChallengeEvent, Manager.userDailyChallengeEvent!.Events.Keys.Single());
        UntilFront<DailyChallengeEventWindowController>();
    }
}
