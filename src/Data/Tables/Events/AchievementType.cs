/*
 * Tells personal achievements from guild ones.
 */
namespace Brask.Client.Gamedata;

public enum AchievementType
{
    /// <summary>
    /// Also what a row without q_type gets.
    /// </summary>
    PERSONAL = 0,
    GUILD = 1,
}
