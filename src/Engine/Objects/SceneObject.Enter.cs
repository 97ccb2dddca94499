namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Makes the children of a fresh copy the roots of a scene: all are created before the first is enabled.</summary>
    internal static void Enter(SceneObject copy, Scene scene)
    {
        var changed = ListPool<Component>.Take();
        var running = ListPool<HostedOperation>.Take();
        foreach (var child in copy.children)
        {
            child.Siblings?.Remove(child);
            child.Place(null, scene);
            child.MarkActive(changed, running);
        }
        Wake(changed);
        ListPool<Component>.Give(changed);
        ListPool<HostedOperation>.Give(running);
    }
}
