using Brask.Pellam;

namespace Brask.Events;

/// <summary>The listeners of one kind by event name, each in the order of registration.</summary>
internal sealed class ListenerLists<TListener> where TListener : Delegate
{
    private readonly Dictionary<string, List<TListener>> lists = [];
    private readonly ObjectPoolManager pools;
    private readonly string poolName;

    public ListenerLists(ObjectPoolManager pools, string poolName, int listSize)
    {
        this.pools = pools;
        this.poolName = poolName;
        pools.InitPoolWithList<TListener>(poolName, listSize, poolSize: 8);
    }

    public int Count => lists.Values.Sum(listeners => listeners.Count);

    // Delegates are equal when object and method are the same.
    public void Register(string id, TListener listener)
    {
        if (!lists.TryGetValue(id, out var listeners))
            lists.Add(id, listeners = []);
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    public void Unregister(string id, TListener listener)
    {
        if (lists.TryGetValue(id, out var listeners))
            listeners.Remove(listener);
    }

    /// <summary>
    /// Returns a pooled copy, so that listeners can be added and removed during iteration. Return it with
    /// <see cref="GiveBack"/>.
    /// </summary>
    /// <returns>Null when nobody listens.</returns>
    public List<TListener>? Borrow(string id)
    {
        if (!lists.TryGetValue(id, out var listeners) || listeners.Count == 0)
            return null;
        var copy = pools.GetObject<List<TListener>>(poolName);
        copy?.AddRange(listeners);
        return copy;
    }

    public void GiveBack(List<TListener> copy)
    {
        copy.Clear();
        pools.ReleaseObject(poolName, copy);
    }
}
