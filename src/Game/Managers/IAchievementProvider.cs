namespace Brask.Sarvik.Managers;

/// <summary>The player's achievements.</summary>
public interface IAchievementProvider
{
    bool IsAchievementUnlocked(string id);
}
