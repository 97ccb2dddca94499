/*
 * Closes BaseGameData over LeaderboardRewardsData and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumPayoutWrapper : BaseGameData<LeaderboardRewardsData, string>;
