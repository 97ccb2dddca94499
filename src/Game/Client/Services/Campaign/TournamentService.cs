/*
 * Runs a tournament from joining through drafting to claiming or quitting. Each step goes through
 * the GET helper, with its arguments, if it has any, in the body.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class TournamentService : BaseService
{
    public void GetTournament(Action<ResponseError?, Tournament?> callback) => DefaultGetHelper("/tournament/get", callback);

    /// <summary>
    /// The body's member names are spelled out, so the C# parameters can be renamed without
    /// changing the request.
    /// </summary>
    public void JoinTournament(string id, bool freeToken, Action<ResponseError?, Tournament?> callback) =>
        DefaultGetHelper("/tournament/join", new { tournament_id = id, free_token = freeToken }, callback);

    public void DraftCard(string cardId, Action<ResponseError?, Tournament?> callback) =>
        DefaultGetHelper("/tournament/draft-card", new { card_id = cardId }, callback);

    public void ClaimReward(Action<ResponseError?, TournamentClaimRewardResponse?> callback) => DefaultGetHelper("/tournament/claim", callback);

    public void QuitTournament(Action<ResponseError?, Tournament?> callback) => DefaultGetHelper("/tournament/quit", callback);
}
