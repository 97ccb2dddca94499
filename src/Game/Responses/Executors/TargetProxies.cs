using Engine;

namespace Brask.Pellam.ExecutorSystem;

/// <summary>One empty object for each target. It marks where the target stood and does not follow it.</summary>
internal sealed class TargetProxies(string namePrefix)
{
    private readonly Dictionary<int, SceneObject> byTargetId = [];

    /// <summary>Moves the target's proxy to the target's current position.</summary>
    public SceneObject Place(SceneObject target)
    {
        var proxy = byTargetId[target.Id] = byTargetId.GetValueOrDefault(target.Id).Live() ?? new(namePrefix + target.Name);
        proxy.Transform.WorldPosition = target.Transform.WorldPosition;
        return proxy;
    }

    public void Clear()
    {
        foreach (var proxy in byTargetId.Values)
            proxy.DestroyNow();
        byTargetId.Clear();
    }
}
