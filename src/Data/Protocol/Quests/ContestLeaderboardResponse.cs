/*
 * Brings the contest rankings of players and of clans in separate lists, empty by default.
 */
namespace Brask.Client.Service;

public sealed class ContestLeaderboardResponse
{
    public List<UserContestEventLeaderboard> UserContestEventLeaderboards { get; set; } = [];

    public List<GuildContestEventLeaderboard> GuildContestEventLeaderboards { get; set; } = [];
}
