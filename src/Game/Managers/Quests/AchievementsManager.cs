using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's achievements.</summary>
public sealed class AchievementsManager : IAchievementProvider
{
    public bool IsAchievementUnlocked(string id) => false;

    public void UpdateAchievements(List<Achievement> achievements)
    {
    }

    public void CompleteAchievement(Achievement achievement)
    {
    }
}
