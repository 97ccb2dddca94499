/*
 * Sends the coliseum's requests and returns each answer as a task, which ends in a
 * ServiceException when the request fails. Joining, rerolling the opponents and refreshing a hero
 * are sent with once: true; the reads and the opponent search are not.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class ColiseumService : BaseService
{
    public Task<GetAllColiseumsResponse?> GetAllColiseums() => DefaultGetHelper<GetAllColiseumsResponse>("/coliseum/get", body: null);

    public Task<UserColiseumProgress?> JoinColiseum(string cId) => DefaultPostHelper<UserColiseumProgress>("/coliseum/join", new { cId }, once: true);

    /// <summary>
    /// Sends the chosen heroes along with the coliseum, while RerollOpponents names only the
    /// coliseum.
    /// </summary>
    public Task<FindColiseumOpponentResponse?> FindOpponents(string cId, List<string> mIds) =>
        DefaultPostHelper<FindColiseumOpponentResponse>("/coliseum/find-opponents", new { cId, mIds });

    public Task<UserColiseumProgress?> RerollOpponents(string cId) => DefaultPostHelper<UserColiseumProgress>("/coliseum/reroll", new { cId }, once: true);

    public Task<UserColiseumMercStats?> RefreshMerc(string mId) => DefaultPostHelper<UserColiseumMercStats>("/coliseum/refresh-merc", new { mId }, once: true);

    public Task<GetColiseumLeaderboardResponse?> GetLeaderboard(string cId) =>
        DefaultPostHelper<GetColiseumLeaderboardResponse>("/coliseum/leaderboard", new { cId });
}
