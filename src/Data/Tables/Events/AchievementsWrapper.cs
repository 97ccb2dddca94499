/*
 * Serves the achievement table, whole or without quests.
 */
namespace Brask.Client.Gamedata;

public sealed class AchievementsWrapper : BaseGameData<AchievementData, string>
{
    public List<AchievementData> GetAllAchievements() => Items;

    /// <summary>
    /// Only null passes, so quests marked "NEVER" are left out too.
    /// </summary>
    public List<AchievementData> GetAchievements() => Items.FindAll(achievement => achievement.ResetFreq == null);
}
