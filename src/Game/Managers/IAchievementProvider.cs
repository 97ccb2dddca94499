/*
 * Lets callers check by id whether an achievement is unlocked, and takes in achievement records to
 * update or complete.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's achievements.</summary>
public interface IAchievementProvider
{
    bool IsAchievementUnlocked(string id);

    void UpdateAchievements(List<Achievement> achievements);

    void CompleteAchievement(Achievement achievement);
}
