/*
 * Carries lifetime counters that start at -1, so one that was never filled in stays distinct from
 * a real 0; check for -1 before adding or showing a value.
 */
namespace Brask.Client.Model;

/// <summary>A player's lifetime statistics. -1 means unknown.</summary>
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
