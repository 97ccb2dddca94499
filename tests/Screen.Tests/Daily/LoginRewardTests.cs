/*
 * Plays the daily login reward window in a running hub and compares what it shows with the user
 * data that the server's answers leave behind. Each test enters through OpenRewards, which goes to
 * the feature and waits for its window, then taps buttons by object name. Claims and reloads take
 * some frames, so results are awaited with Until, not read at once. A test that needs another
 * starting player calls Arrange and then EnterHub before it opens the window.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Daily;

public sealed class LoginRewardTests : HubTest
{
    private static User User => Get<IUserProvider>().User!;

    /// <summary>
    /// Looks the controller up at each read, so Until can poll it, but it throws when no reward
    /// window exists.
    /// </summary>
    private static bool CanClaim => Find<DailyLoginController>()!.CanClaimReward();

    [Fact]
    public void The_reward_that_is_shown_is_the_one_that_the_server_gives()
    {
        OpenRewards();
        Assert.True(DailyLoginController.HasClaimableReward());
        Until(() => Shows("Silver Calendar in March"));
        Assert.True(Shows("3 of 21 gifts"));
        // Day 4 brings 15 Rose Glass.
        int premium = Stat.TotalPremiumCurrency;
        Tap("_ClaimButton");
        Until(() => !CanClaim);
        // Three gifts were taken before, so this claim makes MonthlyLogins 4, and the 15 is
        // counted from the balance noted before the tap.
        Assert.Equal((4, premium + 15), (User.MonthlyLogins, Stat.TotalPremiumCurrency));
        Assert.True(Shows("You received x15 Rose Glass!"));
        Assert.True(Shows("Next in 11h"));

        // The wait was given as 11h, so twelve hours cross midnight and the next claim raises 4 to
        // 5.
        Pass(TimeSpan.FromHours(12));
        Until(() => CanClaim);
        Tap("_ClaimButton");
        Until(() => User.MonthlyLogins == 5);
    }

    [Fact]
    public void Midnight_between_two_frames_of_the_way_to_the_hub_brings_the_badge()
    {
        OpenRewards();
        Tap("_ClaimButton");
        Until(() => !CanClaim);
        GoToFeature(Feature.Gacha);
        Until(() => Find<GachaWidgetController>() != null);
        HubMode.ShowHubMode(new());
        // One frame of twelve hours puts midnight between leaving the other feature and the hub
        // coming to the front. Today's gift is already claimed, so the one badge must come from
        // the new day.
        Frame(seconds: TimeSpan.FromHours(12).TotalSeconds);
        UntilFront<HubUIController>();
        Assert.Equal(1, NotificationsManager.Instance.GetNotificationsCountForType(NotificationType.DAILY_REWARDS));
    }

    [Fact]
    public void Midnight_under_the_open_window_also_counts_for_the_bonus()
    {
        Arrange(player => player.User.TotalLogins = 13);
        EnterHub();
        OpenRewards();
        Until(() => Shows("13/14"));
        Pass(TimeSpan.FromHours(12));
        Until(() => Shows("14/14"));
    }

    [Theory]
    [InlineData(2, "default_calendar", "Silver Calendar")]
    [InlineData(20, "feast_calendar", "Gold Calendar")]
    public void A_new_month_under_the_open_window_begins_the_calendar_that_was_earned(int logins, string calendar, string name)
    {
        // The claim adds one to this. With 2 the month ends at 3 gifts and April starts on the
        // Silver Calendar; with 20 it ends at 21, and April starts on Gold.
        Arrange(player => player.User.MonthlyLogins = logins);
        EnterHub();
        OpenRewards();
        Tap("_ClaimButton");
        Until(() => User.MonthlyLogins == logins + 1);

        Pass(TimeSpan.FromDays(22));
        Until(() => CanClaim);
        Assert.Equal((0, calendar), (User.MonthlyLogins, User.CurrentDailyRewardCalendar));
        Until(() => Shows($"{name} in April"));
        Tap("_ClaimButton");
        Until(() => User.MonthlyLogins == 1);
    }

    [Fact]
    public void The_other_calendars_tell_how_they_are_reached()
    {
        OpenRewards();
        Tap("_NextCalendarButton");
        Until(() => Shows("The Gold Calendar is still closed"));
        Assert.True(Shows("0 of 14 gifts to keep the Gold Calendar"));
        Assert.DoesNotContain(Scenes.All<ButtonBaseController>(), button => button.Object.Name == "_ClaimButton");
        Tap("_PreviousCalendarButton");
        Until(() => Shows("Silver Calendar in March"));
        Tap("_PreviousCalendarButton");
        Until(() => Shows("Bronze Calendar in March"));
        Assert.False(Shows("closed"));
    }

    [Fact]
    public void A_bonus_for_the_total_of_logins_is_claimed_once()
    {
        Arrange(player => player.User.TotalLogins = 14);
        EnterHub();
        OpenRewards();
        // Calls the click handler directly. After the claim at 14 the widget counts towards the
        // next goal, hence 14/30.
        Find<LoginBonusWidgetController>()!.OnClickClaimBonusReward();
        Until(() => User.TotalLoginsClaimed == 14);
        Until(() => Shows("14/30"));
    }

    private void OpenRewards()
    {
        GoToFeature(Feature.LoginRewards);
        UntilFront<DailyLoginWindowController>();
    }
}
