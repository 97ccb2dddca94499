/*
 * Follows the daily tasks through their window, the hub's widget and the badges, above all across
 * midnight. The tests begin with less than twelve hours of the day left, so passing twelve hours
 * brings the next day. Some let midnight pass away from the hub or while the server refuses, and
 * then check that returning to the hub catches up.
 */
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Tests.Daily;

public sealed class AchievementTests : HubTest
{
    /// <summary>The titles from top to bottom.</summary>
    private static List<string> Rows => [.. FindCells<AchievementFullCellContoller>().OrderByDescending(row => row.Transform.WorldPosition.Y).Select(GetTitle)];

    private static IEnumerable<string> DailyBadges => NotificationsManager.Instance.GetNotificationsForType(NotificationType.DAILY_ACH)!.Keys;

    [Fact]
    public void Claimed_tasks_leave_the_list_and_pay()
    {
        OpenTasks();
        Assert.Equal(["A Day on the Road", "Save the Oil", "Call Somebody", "Bedtime Story"], Rows);
        int soft = Stat.SoftCurrency;
        Tap("_ClaimButton");
        Until(() => Rows.Count == 3);
        // Exactly one reward of 500 is paid, matching the single row that left the list.
        Assert.Equal(soft + 500, Stat.SoftCurrency);

        Tap("Take all");
        UntilIdle();
        Assert.False(Get<IAchievementProvider>().HasClaimableAchievements());
        Tap("ID_ACHIEVEMENTS_TAB_ONCE");
        Until(() => Shows("Nothing left to prove."));
    }

    [Fact]
    public void A_new_day_under_the_open_window_brings_new_tasks()
    {
        OpenTasks();
        Tap("Take all");
        Until(() => Rows.Count == 3);
        Assert.True(Shows("11h"));

        Pass(TimeSpan.FromHours(12));
        Until(() => Rows.Count == 4);
        // The new tasks start without progress, and the remaining time has jumped from 11 to 23
        // hours.
        Assert.True(Shows("0/5"));
        Assert.True(Shows("23h"));
    }

    [Fact]
    public void The_hub_shows_the_next_task_also_after_midnight()
    {
        var widget = Find<TopbarQuestWidget>()!;
        UntilIdle();
        Assert.Equal("A Day on the Road", GetTitle(widget));
        Tap("_ClaimButton");
        Until(() => GetTitle(widget) == "Save the Oil");

        Pass(TimeSpan.FromHours(12));
        // The task claimed yesterday is the first one again, because the new day has reset it.
        Until(() => GetTitle(widget) == "A Day on the Road");
        Tap("_GoButton");
        Until(() => Find<CampaignWindowController>() != null);
    }

    [Fact]
    public void A_task_finished_elsewhere_after_midnight_does_not_keep_the_badges_of_yesterday()
    {
        Assert.Contains("daily_battles", DailyBadges);
        GoToFeature(Feature.Gacha);
        Until(() => Find<GachaWidgetController>() != null);
        Pass(TimeSpan.FromHours(12));
        // Finishes a new day's task while the hub is closed. Whatever this updates, yesterday's
        // badge must still go once the hub returns.
        Get<IAchievementProvider>().CompleteAchievement(new() { ID = "daily_call", Total = 1 });
        Frame(60);
        HubMode.ShowHubMode(new());
        UntilFront<HubUIController>();
        Until(() => !DailyBadges.Contains("daily_battles"));
    }

    [Fact]
    public void New_tasks_that_did_not_arrive_at_midnight_come_with_the_return_to_the_hub()
    {
        _ = Errors;
        Assert.Contains("daily_battles", DailyBadges);
        // Covers midnight, so the request for the new tasks fails. The player must see no alert,
        // and the old badge stays until the return to the hub, when the server answers again.
        using (Refusing("/achievements"))
        {
            Pass(TimeSpan.FromHours(12));
            UntilIdle();
            Assert.Null(Find<AlertController>());
        }
        Assert.Contains("daily_battles", DailyBadges);
        GoToFeature(Feature.Gacha);
        Until(() => Find<GachaWidgetController>() != null);
        HubMode.ShowHubMode(new());
        UntilFront<HubUIController>();
        Until(() => !DailyBadges.Contains("daily_battles"));
    }

    private static string GetTitle(Component row) => row.Object.FindDescendant("_Title")!.Get<Label>()!.Text;

    private void OpenTasks()
    {
        GoToFeature(Feature.Achievements);
        UntilFront<AchievementListController>();
        UntilIdle();
        Until(() => Rows.Count > 0);
    }
}
