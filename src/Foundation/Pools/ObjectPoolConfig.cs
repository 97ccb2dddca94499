namespace Brask.Pellam;

/// <summary>One pool of plain objects, all of one class.</summary>
internal sealed class ObjectPoolConfig(int poolSize, Func<object> create)
{
    public IdleQueue<object> Queue { get; } = new(poolSize);

    public void Grow() => Queue.TryAdd(create());
}
