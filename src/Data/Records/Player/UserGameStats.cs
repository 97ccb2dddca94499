namespace Brask.Client.Model;

/// <summary>What a player did in all his time. -1 is unknown.</summary>
public sealed class UserGameStats
{
    public int MercenaryCount { get; set; } = -1;
    public int CampaignBattlesCount { get; set; } = -1;
    public int CastleSiegesCount { get; set; } = -1;
    public int ClanWarsCount { get; set; } = -1;
    public int ClanWarsMvpCount { get; set; } = -1;
    public int ColiseumWinStreak { get; set; } = -1;
    public int HighestPitOfDespair { get; set; } = -1;
    public int PitOfDespairCompleteCount { get; set; } = -1;
}
