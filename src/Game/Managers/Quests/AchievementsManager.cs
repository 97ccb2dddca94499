/*
 * Keeps one Achievement object per id and derives notification badges from them. Fetches and
 * claims go through AchievementService, and their replies run through RefreshAll, which merges the
 * general list and each quest's list into the index and then rebuilds the badges. Single updates
 * and completions enter through UpdateAchievement and CompleteAchievement, which change one entry
 * and broadcast its id. An achievement is claimable when it is completed and not yet claimed.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>Holds the achievements and keeps their badges. They are merged in place and never removed.</summary>
public sealed class AchievementsManager : IAchievementProvider
{
    /// <summary>
    /// The keys are matched against a row's ResetFreq, and the values are the types that
    /// RebuildBadges clears, so a new frequency needs an entry here for both.
    /// </summary>
    private static readonly Dictionary<string, NotificationType> badgeByResetFrequency = new()
    {
        ["DAILY"] = NotificationType.DAILY_ACH,
        ["WEEKLY"] = NotificationType.WEEKLY_ACH,
        ["NEVER"] = NotificationType.LIFETIME_ACH,
    };

    private readonly OrderedDictionary<string, Achievement> _achievementIndex = [];

    public IReadOnlyList<Achievement> Achievements => _achievementIndex.Values;

    public List<Quest>? Quests { get; private set; }

    private static AchievementService Service => ServiceLocator.Require<AchievementService>();

    public void GetAchievements(Action<ResponseError?>? callback, bool silent = false) => ClientUtils.RunAsync(() => Service.GetAchievementsAsync(silent), (error, reply) =>
    {
        RefreshAll(reply);
        callback?.Invoke(error);
    });

    public void ClaimAchievements(List<Achievement> achievements, Action<ResponseError?>? callback)
    {
        // The copy keeps the request and the marking below on the same achievements if the caller
        // changes its list meanwhile.
        List<Achievement> claimed = [.. achievements];
        ClientUtils.RunAsync(() => Service.ClaimAchievementsAsync(claimed), (error, reply) =>
        {
            if (error == null)
            {
                // Marks the held objects before the broadcast, so listeners already find them
                // claimed. For an id that is not held, this marks a throwaway record.
                claimed.ForEach(achievement => GetAchievementById(achievement.ID).Claimed = true);
                GameEventsManager.Instance.BroadcastMessage(ON_ACHIEVEMENT_CLAIMED);
                RefreshAll(reply);
            }
            else if (error.IsRefusal)
            {
                // What is held is out of date, for example from yesterday.
                GetAchievements(null);
            }
            callback?.Invoke(error);
        });
    }

    public void UpdateAchievement(Achievement achievement)
    {
        Merge(achievement);
        GameEventsManager.Instance.BroadcastMessage(ON_ACHIEVEMENT_UPDATED, achievement.ID);
    }

    public void CompleteAchievement(Achievement achievement)
    {
        // An object that is already held stays in use, and the argument only supplies Claimed; for
        // a new id, held is the argument itself.
        _achievementIndex.TryAdd(achievement.ID, achievement);
        var held = _achievementIndex[achievement.ID];
        // A daily quest that is completed again may still be held as claimed, from the day before.
        held.Progress = held.Total;
        held.Completed = true;
        held.Claimed = achievement.Claimed;
        AddBadgeIfDue(held);
        GameEventsManager.Instance.BroadcastMessage(ON_ACHIEVEMENT_COMPLETED, achievement.ID);
    }

    /// <summary>Does nothing: the quest lists change only with the server's answers.</summary>
    public void UpdateQuests(List<Quest> quests)
    {
    }

    public void UpdateAchievements(List<Achievement>? achievements)
    {
        if (achievements == null)
            return;
        // Unlike Refresh, this neither filters by the game data nor broadcasts.
        achievements.ForEach(Merge);
        RebuildBadges();
    }

    public bool IsAchievementUnlocked(string id) => _achievementIndex.GetValueOrDefault(id) is { Completed: true };

    public Achievement GetAchievementById(string id) => _achievementIndex.GetValueOrDefault(id) ?? new() { ID = id, Total = 1 };

    public Quest? GetQuestByType(QuestType type) => Quests?.Find(quest => quest.Type == type);

    /// <returns>Always empty: the screens pick what they show from the game data.</returns>
    public List<Achievement> GetDisplayAchievements() => [];

    public bool HasClaimableAchievements() => Achievements.Any(IsClaimable);

    private static bool IsClaimable(Achievement achievement) => achievement is { Completed: true, Claimed: false };

    private static void AddBadgeIfDue(Achievement achievement)
    {
        // An achievement without a row in the game data, or one that is hidden or claimed
        // automatically, gets no badge.
        if (!IsClaimable(achievement) || achievement.GetAchievementData() is not { Hidden: false, AutoClaim: false } row)
            return;
        if (badgeByResetFrequency.TryGetValue(row.ResetFreq ?? "", out var type))
            NotificationsManager.Instance.StoreNewNotification(type, achievement.ID, null);
        else
            LogManager.LogError("Unhandled reset freq type: " + row.ResetFreq);
    }

    private void RefreshAll(AchievementsQuestsResponse? reply)
    {
        if (reply == null)
            return;
        // A reply without quests keeps the earlier list.
        Quests = reply.Quests ?? Quests;
        if (reply.Achievements != null)
            Refresh(reply.Achievements);
        reply.Quests?.ForEach(quest => Refresh(quest.Achievements));
        RebuildBadges();
    }

    private void Refresh(List<Achievement> achievements)
    {
        // Entries without a row in the game data are left out. The broadcast goes out per list: a
        // reply with achievements and two quests sends three.
        achievements.FindAll(achievement => achievement.GetAchievementData() != null).ForEach(Merge);
        GameEventsManager.Instance.BroadcastMessage(ON_ACHIEVEMENTS_UPDATED);
    }

    private void Merge(Achievement achievement)
    {
        if (!_achievementIndex.TryAdd(achievement.ID, achievement))
            _achievementIndex[achievement.ID].CopyAchievement(achievement);
    }

    private void RebuildBadges()
    {
        // Starting from nothing drops the badges of achievements that were claimed or reset since.
        foreach (var type in badgeByResetFrequency.Values)
            NotificationsManager.Instance.RemoveAllNotifications(type);
        foreach (var achievement in Achievements)
            AddBadgeIfDue(achievement);
    }
}
