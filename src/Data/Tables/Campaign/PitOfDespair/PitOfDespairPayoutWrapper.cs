/*
 * Keeps the tower's payouts under string keys, as rows of LeaderboardRewardsData.
 */
namespace Brask.Client.Gamedata;

public sealed class PitOfDespairPayoutWrapper : BaseGameData<LeaderboardRewardsData, string>;
