using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The handlers that wait for a cache's fetches, by key.</summary>
internal sealed class PendingRequests<T> where T : class, ICacheable
{
    private readonly Dictionary<string, List<CacheManager<T>.GetHandler>> _pendingRequests = [];

    /// <returns>True for the first handler of the key: its caller starts the fetch.</returns>
    public bool AddRequest(string key, CacheManager<T>.GetHandler handler)
    {
        bool isFirst = _pendingRequests.TryAdd(key, []);
        _pendingRequests[key].Add(handler);
        return isFirst;
    }

    /// <summary>The key is released first, so a handler may look it up again.</summary>
    public void ProcessRequests(string key, ResponseError? error, T? item)
    {
        if (!_pendingRequests.Remove(key, out var handlers))
            return;
        foreach (var handler in handlers)
            ClientUtils.Guard(() => handler(error, item));
    }
}
