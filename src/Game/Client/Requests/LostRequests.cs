namespace Brask.Client;

/// <summary>
/// The requests whose answer was lost. The server may have carried them out, so when the player asks for the same again, that
/// goes under the old id: he gets the answer that he has missed, and pays only once.
/// </summary>
internal sealed class LostRequests
{
    /// <summary>Who asks for the same later than that wants it once more.</summary>
    private static readonly TimeSpan retryTime = TimeSpan.FromMinutes(1);

    private readonly Lock gate = new();

    /// <summary>Only the last one of each path: what is asked for there next may undo what was asked before, as another party does.</summary>
    private readonly Dictionary<string, (string Body, string Id, DateTimeOffset Time)> byPath = [];

    public void Add(RequestBuilder request)
    {
        lock (gate)
            byPath[request.Path] = (request.BodyStr(), request.RequestId, EasyTimer.Time.GetUtcNow());
    }

    /// <returns>The id of the lost request that this one repeats; null if it is a new one.</returns>
    public string? TakeId(RequestBuilder request)
    {
        lock (gate)
        {
            return byPath.Remove(request.Path, out var lost)
                && !request.IsMeantAnew
                && lost.Body == request.BodyStr()
                && (request.IsMeantOnce || EasyTimer.Time.GetUtcNow() - lost.Time < retryTime)
                    ? lost.Id
                    : null;
        }
    }
}
