using Brask.Sarvik.UI;

namespace Brask.Benchmarks;

/// <summary>The reasons to come back tomorrow, without a window. The goal is 50 ms from each tap to the first whole frame.</summary>
public static class DailyBenchmark
{
    [Measure]
    public static string AchievementsFromTheHub() => TimeFromTheHub<AchievementFullCellContoller>(AchievementListController.Achievements);

    [Measure]
    public static string LoginRewardsFromTheHub() => TimeFromTheHub<DailyLoginCellController>(DailyLoginWindowController.LoginRewards);

    [Measure]
    public static string LoginStreakFromTheHub() => TimeFromTheHub<DailyChallengeRewardCell>(DailyChallengeEventWindowController.LoginStreak);

    private static string TimeFromTheHub<T>(Action tap) where T : Engine.Component
    {
        using var host = HubRun.Open();
        return HubRun.Times(() => HubRun.TimeOpening<T>(host, tap));
    }
}
