namespace Brask.Pellam;

/// <summary>What a pool holds while nobody uses it, longest idle first.</summary>
public sealed class IdleQueue<T>(int capacity) where T : class
{
    private readonly Queue<T?> queue = new(capacity);
    private readonly HashSet<T> idle = new(capacity, ReferenceEqualityComparer.Instance);

    public int Count => queue.Count;

    public bool Contains(T poolObject) => idle.Contains(poolObject);

    /// <returns>False when it lies here already: two users would get it.</returns>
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
