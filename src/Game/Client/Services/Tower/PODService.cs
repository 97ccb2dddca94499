/*
 * Reads the tower's state, locks or unlocks it, rests heroes and fetches the leaderboard.
 * ChangeRun and Rest each serve two public methods and split the reply into separate callback
 * arguments, which are null when there is no reply. The callbacks are invoked without a null
 * check, so callers must supply them.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The requests of the tower, which the game calls the pit of despair.</summary>
public sealed class PODService : BaseService
{
    public Task<GetActivePODResponse?> GetActivePOD() => DefaultGetHelper<GetActivePODResponse>("/pod/GetPod", body: null);

    public void UnlockPOD(Action<ResponseError?, PitOfDespair?, UserPitOfDespair?> callback) => ChangeRun("/pod/UnlockPod", callback);

    public void LockPOD(Action<ResponseError?, PitOfDespair?, UserPitOfDespair?> callback) => ChangeRun("/pod/LockPod", callback);

    public void ForceRest(string mercId, Action<ResponseError?, MercenaryStatus?> callback) => Rest("/pod/ForceRest", mercId, callback);

    public void PurchaseRest(string mercId, Action<ResponseError?, MercenaryStatus?> callback) => Rest("/pod/PurchaseRest", mercId, callback);

    /// <summary>
    /// The player's own entry is a separate argument, so nobody has to search the list for it.
    /// </summary>
    public void GetLeaderboards(Action<ResponseError?, List<PODLeaderboardEntry>?, PODLeaderboardEntry?> callback) =>
        DefaultGetHelper<GetPODLeaderBoardResponse>(
            "/pod/GetLeaderBoards", (error, reply) => callback(error, reply?.PODLeaderboardEntries, reply?.UserPODLeaderBoardEntry));

    /// <summary>
    /// Posts no body; the path alone tells locking from unlocking.
    /// </summary>
    private void ChangeRun(string path, Action<ResponseError?, PitOfDespair?, UserPitOfDespair?> callback) =>
        DefaultPostHelper<GetActivePODResponse>(path, null, (error, reply) => callback(error, reply?.PitOfDespair, reply?.UserPitOfDespair));

    /// <summary>
    /// Sets once: true for both the forced and the purchased rest, which differ only in their path.
    /// </summary>
    private void Rest(string path, string mercId, Action<ResponseError?, MercenaryStatus?> callback) =>
        DefaultPostHelper<MercStatResponse>(path, new { mercId }, (error, reply) => callback(error, reply?.MercStat), once: true);
}
