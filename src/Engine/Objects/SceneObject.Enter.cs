namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Makes the children of a fresh copy the roots of a scene: all are created before the first is enabled.</summary>
    internal static void Enter(SceneObject copy, Scene scene)
    {
        var changed = ListPool<SceneObject>.Take();
        foreach (var child in copy.children)
        {
            child.Siblings?.Remove(child);
            child.Place(null, scene);
            child.MarkActive(changed);
        }
        Wake(changed);
        ListPool<SceneObject>.Give(changed);
    }
}
