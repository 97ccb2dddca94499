/*
 * Saves a replay and finds stored ones by a time range.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The replays that developers upload.</summary>
public sealed class ReplayService : BaseService
{
    /// <summary>
    /// The parameter names become the member names of the body, so renaming one changes the
    /// request.
    /// </summary>
    public void GetByTimeRange(string startTime, string endTime, Action<ResponseError?, Replays?> callback) =>
        DefaultGetHelper("/user-replay/get-time", new { startTime, endTime }, callback);

    public void Save(Replay replay, Action<ResponseError?, Replay?> callback) => DefaultPostHelper("/user-replay/save", new { replay }, callback);
}
