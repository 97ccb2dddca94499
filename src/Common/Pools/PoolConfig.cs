using Engine;

namespace Brask.Pellam;

/// <summary>One pool of scene objects. Idle copies are children of its holder.</summary>
internal sealed class PoolConfig(Transform transform, int poolSize)
{
    public Transform Transform => transform;

    public IdleQueue<IPoolObject> Queue { get; } = new(poolSize);
}
