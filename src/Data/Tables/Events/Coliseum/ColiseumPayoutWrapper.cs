/*
 * Finds a coliseum's reward band by rank or percentile; RankType keeps the two kinds apart.
 */
namespace Brask.Client.Gamedata;

public sealed class ColiseumPayoutWrapper : BaseGameData<LeaderboardRewardsData, string>
{
    /// <returns>The band that begins with this very rank.</returns>
    public LeaderboardRewardsData? GetRewardsForRank(string coliseumId, int rank) =>
        Items.Find(band => band.ID == coliseumId
            && band.RankType == LeaderboardRewardsData.RANK_TYPE_NUMBER
            && band.MinValue == rank);

    /// <summary>
    /// Both ends count: a band from 11 to 25 covers 11 and 25. The first matching row wins, null if
    /// none does.
    /// </summary>
    public LeaderboardRewardsData? GetRewardsForPercentile(string coliseumId, int percentile) =>
        Items.Find(band => band.ID == coliseumId
            && band.RankType == LeaderboardRewardsData.RANK_TYPE_PERCENTILE
            && band.MinValue <= percentile && percentile <= band.MaxValue);
}
