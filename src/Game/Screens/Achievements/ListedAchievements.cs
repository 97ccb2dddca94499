using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using static Brask.Sarvik.UI.AchievementFullCellContoller;

namespace Brask.Sarvik.UI;

/// <summary>The achievements that the player is shown, and the resets of the daily and weekly ones.</summary>
internal static class ListedAchievements
{
    private static IAchievementProvider Provider => ServiceLocator.Require<IAchievementProvider>();

    private static ITimeProvider Clock => ServiceLocator.Require<ITimeProvider>();

    /// <returns>First those that can be claimed, each group by priority.</returns>
    public static List<Config> Get(AchievementListController? parent = null) =>
    [
        .. (ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.Achievements.GetAllAchievements() ?? [])
            .Select(row => new Config { Parent = parent, UserAchievement = Provider.GetAchievementById(row.Id), AchievementInfo = row, Type = row.ResetFreq })
            .Where(IsListed)
            .OrderByDescending(entry => entry.IsClaimable)
            .ThenBy(entry => entry.AchievementInfo.Priority),
    ];

    /// <returns>A Unix timestamp in seconds: a midnight in UTC.</returns>
    public static double GetNextReset(QuestType type)
    {
        var today = Clock.GetUTCDateTime().Date;
        var reset = Provider.GetQuestByType(type)?.ExpiresAt
            ?? today.AddDays(type == QuestType.DAILY ? 1 : (7 - (int)today.DayOfWeek) % 7);
        return (reset - DateTime.UnixEpoch).TotalSeconds;
    }

    public static void ShowNextReset(this TopBarTimer timer, QuestType type) =>
        timer.Init(GetNextReset(type), null, Texts.Localize("ID_ACHIEVEMENTS_TIMER_RESET_FORMAT"), Texts.Localize($"ID_ACHIEVEMENTS_{type}_TIMER_HEADER"));

    // An achievement without a prerequisite is only counted.
    private static bool IsListed(Config entry) =>
        !entry.AchievementInfo.Hidden
        && entry.UserAchievement is not { Completed: true, Claimed: true }
        && !string.IsNullOrEmpty(entry.AchievementInfo.Prereq)
        && Provider.GetAchievementById(entry.AchievementInfo.Prereq).Completed;
}
