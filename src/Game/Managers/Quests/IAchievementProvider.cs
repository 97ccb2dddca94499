using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's achievements, and the daily and weekly quests.</summary>
public interface IAchievementProvider
{
    void ClaimAchievements(List<Achievement> achievements, Action<ResponseError?>? callback);

    /// <param name="silent">Shows the player no error.</param>
    void GetAchievements(Action<ResponseError?>? callback, bool silent = false);

    void UpdateAchievement(Achievement achievement);

    void CompleteAchievement(Achievement achievement);

    void UpdateAchievements(List<Achievement>? achievements);

    bool IsAchievementUnlocked(string id);

    /// <returns>For an id that is not held, a new record without progress.</returns>
    Achievement GetAchievementById(string id);

    /// <returns>Null until <see cref="GetAchievements"/> has answered.</returns>
    Quest? GetQuestByType(QuestType type);

    List<Achievement> GetDisplayAchievements();

    bool HasClaimableAchievements();
}
