using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>A player's progress in one achievement. That of a quest counts only until its reset.</summary>
internal sealed class AchievementProgress(Player player, AchievementData row)
{
    /// <summary>Null for an achievement that is earned once.</summary>
    public DateTime? ResetsAt { get; } = Enum.TryParse<QuestType>(row.ResetFreq, out var type) ? GetNextReset(type, player.Call.Now) : null;

    public bool IsCompleted => Current.Count >= row.Counter || player.UnlockedAchievements.Contains(row.Id);

    private Entry Current => player.State<AchievementEntries>().GetValueOrDefault(row.Id) is { } entry && entry.ResetsAt == ResetsAt ? entry : new(0, false, ResetsAt);

    /// <returns>The next midnight in UTC; for the weekly quests, the one that begins a Monday.</returns>
    public static DateTime GetNextReset(QuestType type, DateTime now) => now.Date.AddDays(type == QuestType.DAILY ? 1 : 7 - ((int)now.DayOfWeek + 6) % 7);

    /// <returns>Whether the activity counted. One of the kind "level" raises the progress to its level; any other adds to it.</returns>
    public bool TryCount(PlayerActivity activity)
    {
        var conditions = new JObject(row.Conditions.Select(condition => new JProperty(condition.Key, condition.Value)));
        if (!activity.Matches(row.EType, conditions) || IsCompleted || !IsPrerequisiteMet())
            return false;
        bool isLevel = (string?)conditions["kind"] == "level";
        Set(isLevel ? Math.Max(Current.Count, activity.Facts.Value<int>("level")) : Current.Count + activity.Amount, claimed: false);
        if (row.AutoClaim && IsCompleted)
            Claim();
        return true;
    }

    public void Claim()
    {
        Refusal.Unless(IsCompleted, "ID_ERROR_ACHIEVEMENT_NOT_COMPLETED");
        Refusal.Unless(!Current.Claimed, "ID_ERROR_REWARD_ALREADY_CLAIMED");
        Set(row.Counter, claimed: true);
        player.Grant(row.Rewards);
    }

    /// <returns>What a quest has brought that was completed, but not claimed before its reset.</returns>
    public List<GamedataKeyValueStringInteger> TakeForgottenRewards()
    {
        var entries = player.State<AchievementEntries>();
        if (row.Hidden || entries.GetValueOrDefault(row.Id) is not { Claimed: false } entry || entry.Count < row.Counter || !(entry.ResetsAt <= player.Call.Now))
            return [];
        entries.Remove(row.Id);
        return row.Rewards;
    }

    public void Set(int count, bool claimed)
    {
        player.State<AchievementEntries>()[row.Id] = new(Math.Min(count, row.Counter), claimed, ResetsAt);
        if (ResetsAt == null && count >= row.Counter)
            player.UnlockedAchievements.Add(row.Id);
    }

    public Achievement ToRecord() => new()
    {
        ID = row.Id,
        Completed = IsCompleted,
        Progress = IsCompleted ? row.Counter : Current.Count,
        Total = row.Counter,
        Claimed = Current.Claimed || (row.AutoClaim && IsCompleted),
    };

    private bool IsPrerequisiteMet() => player.Call.Tables.Achievements.FindByPK(row.Prereq) is not { } first || new AchievementProgress(player, first).IsCompleted;

    private sealed record Entry(int Count, bool Claimed, DateTime? ResetsAt);

    private sealed class AchievementEntries : Dictionary<string, Entry>;
}
