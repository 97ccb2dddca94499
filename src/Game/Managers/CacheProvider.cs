using Brask.Client.Model;
using Brask.Pellam;

namespace Brask.Sarvik.Managers;

/// <summary>A manager that keeps copies of its records as they were at one moment, to show what has changed since.</summary>
public class CacheProvider<T> where T : iCopyable<T>, new()
{
    private readonly Dictionary<string, T> cachedItems = [];

    public void UpdateCache(Dictionary<string, T>? items)
    {
        if (items == null)
            LogManager.LogError("Error Cannot cache null items");
        // The items may be the cache itself.
        KeyValuePair<string, T>[] originals = [.. items ?? []];
        cachedItems.Clear();
        foreach (var (id, original) in originals)
        {
            var copy = new T();
            copy.Copy(original);
            cachedItems[id] = copy;
        }
    }

    public Dictionary<string, T> GetCache() => cachedItems;
}
