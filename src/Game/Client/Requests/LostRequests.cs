namespace Brask.Client;

/// <summary>
/// The requests whose answer was lost. The server may have carried them out, so when the player asks for the same again, that
/// goes under the old id: he gets the answer that he has missed, and pays only once.
/// </summary>
internal sealed class LostRequests
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, (string Body, string Id, DateTimeOffset Time)> byKey = [];

    public void Add(RequestBuilder request)
    {
        lock (gate)
            byKey[GetKey(request)] = (request.BodyStr(), request.RequestId, EasyTimer.Time.GetUtcNow());
    }

    /// <returns>The id of the lost request that this one repeats; null if it is a new one.</returns>
    public string? TakeId(RequestBuilder request)
    {
        lock (gate)
        {
            return byKey.Remove(GetKey(request), out var lost)
                && lost.Body == request.BodyStr()
                && EasyTimer.Time.GetUtcNow() - lost.Time < request.RetryTime
                    ? lost.Id
                    : null;
        }
    }

    /// <summary>Promoting a second hero leaves the first promoted, so both are remembered. A second party replaces the first, so only the last one is.</summary>
    private static string GetKey(RequestBuilder request) => request.IsMeantOnce ? request.Path + request.BodyStr() : request.Path;
}
