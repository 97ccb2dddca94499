namespace Brask.Pellam;

/// <summary>A pool's idle objects, longest idle first.</summary>
public sealed class IdleQueue<T>(int capacity) where T : class
{
    private readonly Queue<T?> queue = new(capacity);
    private readonly HashSet<T> idle = new(capacity, ReferenceEqualityComparer.Instance);

    public int Count => queue.Count;

    public bool Contains(T poolObject) => idle.Contains(poolObject);

    /// <returns>False if it is already queued, which would hand it to two users.</returns>
    public bool TryAdd(T? poolObject)
    {
        if (poolObject != null && !idle.Add(poolObject))
            return false;
        queue.Enqueue(poolObject);
        return true;
    }

    public T? Take()
    {
        var poolObject = queue.Dequeue();
        if (poolObject != null)
            idle.Remove(poolObject);
        return poolObject;
    }
}
