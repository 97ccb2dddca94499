/*
 * Closes BaseGameData over AchievementData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class AchievementsWrapper : BaseGameData<AchievementData, string>;
