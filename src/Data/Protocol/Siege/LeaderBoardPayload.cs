/*
 * Carries one season's rows, the player's own entry and the state that tells how to treat them.
 */
namespace Brask.Client.Service;

/// <summary>The leaderboard of one siege season.</summary>
public sealed class LeaderBoardPayload
{
    /// <summary>
    /// Read it before the rows: with NC the list is empty although the board isn't, so the board
    /// already held must stay.
    /// </summary>
    public LeaderBoardsResponse.LEADERBOADSTATE state { get; set; }
    public List<UserLeaderboardEntry> LeaderBoard { get; set; } = [];
    public string SeasonId { get; set; } = "";
    public UserLeaderboardEntry? UserEntry { get; set; }
}
