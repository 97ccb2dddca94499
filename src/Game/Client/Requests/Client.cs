using System.Collections.Concurrent;

namespace Brask.Client;

/// <summary>
/// One connection to the game server: a socket channel, and HTTP to the same address while the socket is not open.
/// Outside the namespace <c>Brask.Client</c> the bare name means that namespace; write <c>GameClient</c> there.
/// </summary>
public sealed partial class Client(string? uri = null)
{
    public const int DEFAULT_TIMEOUT_MS = 40000;
    public const int DEFAULT_DELAY_RETRY_SECONDS = ResponseError.DEFAULT_DELAY_RETRY_SECONDS;
    public const int MAX_ATTEMPTS = 3;
    public const int MAX_RECONNECT_ATTEMPTS = 3;
    public const double TIMEOUT_ATTEMPT_FACTOR = 0.6;

    /// <summary>Seconds that a foreground request may run before the loading view shows.</summary>
    public const int SLOW_CONNECTION_THRESHOLD = 8;

    private const int LatencySamples = 3;

    /// <summary>Far more than any player needs. But each message of a server can make the game ask for something.</summary>
    private const int MaxActiveRequests = 500;

    private readonly HashSet<RequestBuilder> activeRequests = [];
    private readonly ConcurrentDictionary<string, Action> waitingResponses = [];
    private readonly Lock gate = new();

    /// <summary>Milliseconds, newest first.</summary>
    private readonly List<float> responseTimes = [];

    public string URI { get; } = uri ?? "";

    public ClientMiddleware Middleware { get; } = new();

    internal SocketJsonEncoder Encoder { get; } = new();

    internal LostRequests LostRequests { get; } = new();

    internal LineWatch Line { get; } = new();

    public RequestBuilder At(string path)
    {
        var request = new RequestBuilder(this, path);
        lock (gate)
            activeRequests.Add(request);
        return request;
    }

    /// <summary>Counts the requests that the player waits for: neither background nor canceled.</summary>
    public int GetActiveRequestCount()
    {
        int count = 0;
        lock (gate)
        {
            foreach (var request in activeRequests)
                count += request.IsBackground || request.IsCanceled ? 0 : 1;
        }
        return count;
    }

    internal bool HasTooManyRequests()
    {
        lock (gate)
            return activeRequests.Count > MaxActiveRequests;
    }

    /// <summary>A snapshot of all requests that have not finished.</summary>
    public RequestBuilder[] GetPendingRequests()
    {
        lock (gate)
            return [.. activeRequests];
    }

    public void CancelPendingRequests()
    {
        foreach (var request in GetPendingRequests())
            request.Cancel();
    }

    public void RequestDone(RequestBuilder request)
    {
        lock (gate)
            activeRequests.Remove(request);
        RemoveWaitingResponse(request.RequestId);
    }

    public void AddResponseTime(float totalMs, float processingMs)
    {
        responseTimes.Insert(0, totalMs - processingMs);
        if (responseTimes.Count > LatencySamples)
            responseTimes.RemoveAt(LatencySamples);
    }

    public float GetLastLatency() => responseTimes.FirstOrDefault();

    public int GetAverageLatency() => responseTimes.Sum() > 0 ? (int)responseTimes.Average() : 0;

    public void AddWaitingResponse(string id, Action callback) => waitingResponses.TryAdd(id, callback);

    public void RemoveWaitingResponse(string id) => waitingResponses.TryRemove(id, out _);

    /// <summary>For diagnostics.</summary>
    public IReadOnlyDictionary<string, Action> GetWaitingResponses() => waitingResponses;
}
