namespace Brask.Server;

/// <summary>A player's place in a <see cref="Ranking"/>.</summary>
/// <param name="Percentile">From 1, the best, to 100.</param>
public sealed record Standing(string PlayerId, int Points, int Seconds, int Rank, int Percentile)
{
    /// <returns>The items and talismans of the first band that holds this place. Bands of ranks go before percentiles.</returns>
    public List<GamedataKeyValueStringInteger> GetPayout(List<LeaderboardRewardsData> bands)
    {
        var band = FindBand(LeaderboardRewardsData.RANK_TYPE_NUMBER, Rank) ?? FindBand(LeaderboardRewardsData.RANK_TYPE_PERCENTILE, Percentile);
        return band == null ? [] : [.. Player.JoinRewards(band.RewardItems, band.RewardTalismans)];

        LeaderboardRewardsData? FindBand(string type, int value) => bands.Find(row => row.RankType == type && row.MinValue <= value && value <= row.MaxValue);
    }
}
