/*
 * Brings a clan's member ranking and its weekly boards, and looks up a member's weekly donations
 * by reference id through an index built on first use.
 */
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class GuildLeaderboardResponse : Response
{
    private const string DonationsBoard = "w_don";

    /// <summary>
    /// Maps a reference id to its donation score; filled from the weekly boards by
    /// TryIndexDonations, so fill WeeklyLeaderboard before the first lookup.
    /// </summary>
    private readonly Dictionary<string, int> weeklyDonations = [];

    [JsonProperty("leaderboard")] public List<GuildLeaderboard> Leaderboard { get; set; } = [];

    [JsonProperty("weekly")] public List<WeeklyLeaderboard> WeeklyLeaderboard { get; set; } = [];

    public int GetWeeklyDonationsForUserRef(string refId)
    {
        // An index with entries is reused, so later changes to the boards don't show. Without
        // donation rows the indexing succeeds with nothing added, and the result is 0, as for an
        // unknown id.
        if (weeklyDonations.Count > 0 || TryIndexDonations())
            return weeklyDonations.GetValueOrDefault(refId);
        LogManager.LogError("Error getting weekly donations for user ref: " + refId);
        return 0;
    }

    /// <returns>False at the first id that occurs twice.</returns>
    private bool TryIndexDonations() => WeeklyLeaderboard.Where(board => board.Type == DonationsBoard)
        .SelectMany(board => board.Items).All(item => weeklyDonations.TryAdd(item.RefId, item.Score));
}
