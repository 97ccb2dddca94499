using Brask.Client.Model;
using Brask.Pellam;

namespace Brask.Client.Service;

/// <summary>Keeps fetched records for a while. Lookups of one key share one fetch. Main thread only.</summary>
/// <param name="ttl">Seconds that a record stays.</param>
/// <param name="cacheJitter">Less than this many seconds are added at random, so that records fetched together do not expire together.</param>
public abstract class CacheManager<T>(int ttl, int cacheJitter) where T : class, ICacheable
{
    public delegate void GetHandler(ResponseError? err, T? item);

    public delegate void GetsHandler(ResponseError? err, List<T>? items);

    public delegate void GetDictionaryHandler(ResponseError? err, Dictionary<string, T?>? items);

    private sealed record CacheItem(T Value, DateTimeOffset ExpireTime);

    private readonly Dictionary<string, CacheItem> _cache = [];
    private readonly PendingRequests<T> _pendingRequest = new();
    private readonly Random _random = new();

    public int TimeToLive { get; } = ttl;

    public int CacheJitter { get; } = cacheJitter;

    /// <summary>Includes expired entries that have not been looked up since.</summary>
    public int Count => _cache.Count;

    /// <summary>A cached record is answered before the call returns.</summary>
    public virtual void Get(string key, GetHandler handler, int? ttl = null)
    {
        if (!_pendingRequest.AddRequest(key, handler))
            return;
        if (GetFromCache(key) is { } cached)
        {
            _pendingRequest.ProcessRequests(key, null, cached);
            return;
        }
        try
        {
            Fetch(key, (error, item) => _pendingRequest.ProcessRequests(key, error, error == null ? AddToCache(item, ttl) : item));
        }
        catch (Exception failure)
        {
            LogManager.LogError(failure);
            _pendingRequest.ProcessRequests(key, ClientUtils.ProcessingError(), null);
        }
    }

    /// <summary>Answers the cached records first, then those that one request has fetched.</summary>
    public void Get(IEnumerable<string> keys, GetsHandler handler, int? ttl = null)
    {
        List<T> found = [];
        List<string> missing = [];
        foreach (string key in keys.Distinct())
        {
            if (GetFromCache(key) is { } cached)
                found.Add(cached);
            else
                missing.Add(key);
        }
        try
        {
            Fetch(missing, OnFetched);
        }
        catch (Exception failure)
        {
            LogManager.LogError(failure);
            OnFetched(ClientUtils.ProcessingError(), []);
        }

        void OnFetched(ResponseError? error, List<T>? fetched)
        {
            if (error == null && fetched == null)
                LogManager.LogError("why is this null");
            ClientUtils.Guard(() => handler(error, error == null ? [.. found, .. AddToCache(fetched ?? [], ttl)] : null));
        }
    }

    /// <summary>For a single key the dictionary always has that entry, null if there is no record.</summary>
    public void Get(IReadOnlyList<string> keys, GetDictionaryHandler handler, int? ttl = null)
    {
        if (keys is [var key])
            Get(key, (error, item) => handler(error, new() { [key] = item }));
        else
            Get(keys, new GetsHandler((error, items) => handler(error, items == null ? null : ByKey(items))), ttl);
    }

    public T? AddToCache(T? item, int? ttl = null)
    {
        if (item != null)
            _cache[item.CacheKey()] = new(item, EasyTimer.Time.GetUtcNow().AddSeconds((ttl ?? TimeToLive) + _random.Next(CacheJitter)));
        return item;
    }

    public List<T> AddToCache(List<T> items, int? ttl = null)
    {
        foreach (var item in items)
            AddToCache(item, ttl);
        return items;
    }

    public T? GetFromCache(string key)
    {
        if (_cache.TryGetValue(key, out var entry) && entry.ExpireTime >= EasyTimer.Time.GetUtcNow())
            return entry.Value;
        Expire(key);
        return null;
    }

    public bool ContainsKey(string key) => GetFromCache(key) != null;

    public void Expire(string key) => _cache.Remove(key);

    public void Expire(IEnumerable<string> keys)
    {
        foreach (string key in keys)
            Expire(key);
    }

    public void ExpireAll() => _cache.Clear();

    protected abstract void Fetch(string key, GetHandler handler);

    /// <param name="keys">May be empty; answer at once then.</param>
    protected abstract void Fetch(List<string> keys, GetsHandler handler);

    private static Dictionary<string, T?> ByKey(List<T> items)
    {
        Dictionary<string, T?> byKey = [];
        foreach (var item in items)
            byKey[item.CacheKey()] = item;
        return byKey;
    }
}
