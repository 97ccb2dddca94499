/*
 * Shows one band of ranks: a header that says who gets the rewards, and the list of the rewards
 * themselves.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rewards for a band of ranks.</summary>
public sealed class PitOfDespairRewardsListCellController : UIComponentBase
{
    public sealed class Config
    {
        public required LeaderboardRewardsData RankingData;
    }

    [Stored] private Label HeaderText = null!;
    [Stored] private UIItemRewardListView? ItemRewardListView = null;

    private Config? config;

    public LeaderboardRewardsData? data => config?.RankingData;

    public void Init(Config config)
    {
        this.config = config;
        var band = config.RankingData;
        // The order matters: a band of rank numbers from 1 to 100 is caught by the first case and
        // not taken for everybody. Among the other types, 1 to 100 means everybody, while 1 to 10
        // or 11 to 100 is a percentile.
        string header = band switch
        {
            { RankType: LeaderboardRewardsData.RANK_TYPE_NUMBER } => "ID_REWARDS_RANK_DESCRIPTION",
            { MinValue: <= 1, MaxValue: >= 100 } => "ID_REWARDS_EVERYBODY_DESCRIPTION",
            _ => "ID_REWARDS_PERCENTILE_DESCRIPTION",
        };
        HeaderText.Text = LocalizeText(header, band.MinValue, band.MaxValue);
        ItemRewardListView?.Init(band.RewardItems, band.RewardTalismans);
    }
}
