namespace Brask.Pellam;

/// <summary>One pool: the objects that nobody uses at the moment, longest idle first.</summary>
internal sealed class ObjectPoolConfig(int poolSize, Func<object> create)
{
    private readonly HashSet<object> idle = new(poolSize, ReferenceEqualityComparer.Instance);

    public Queue<object?> Queue { get; } = new(poolSize);

    public void Grow() => TryRelease(create());

    /// <returns>False when the object lies in the pool already: two users would get it.</returns>
    public bool TryRelease(object? poolObject)
    {
        if (poolObject != null && !idle.Add(poolObject))
            return false;
        Queue.Enqueue(poolObject);
        return true;
    }

    public object? Take()
    {
        object? poolObject = Queue.Dequeue();
        if (poolObject != null)
            idle.Remove(poolObject);
        return poolObject;
    }
}
