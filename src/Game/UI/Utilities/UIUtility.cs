using Engine;

namespace Brask.Sarvik.UI;

public static class UIUtility
{
    /// <summary>Puts the child below the parent and makes it cover it.</summary>
    public static void ExpandToParent(Transform? parent, UIRect? child)
    {
        if (parent.Live() == null || child.Live() == null)
            return;
        child!.Object.SetParent(parent!.Object);
        child.StretchOverParent();
    }

    /// <summary>Detaches the children immediately; they are destroyed at the end of the frame.</summary>
    public static void ClearChildren(Transform? parent)
    {
        if (parent.Live() is not { } living)
            return;
        foreach (var child in living.Object.Children.Reverse())
            child.Destroy();
        living.Object.DetachChildren();
    }

    public static void ToggleObjects(IEnumerable<SceneObject?>? objects, bool enabled)
    {
        foreach (var one in objects ?? [])
            one.SafeSetActive(enabled);
    }

    public static void ToggleObjects(IEnumerable<Component?>? components, bool enabled)
    {
        foreach (var one in components ?? [])
            one.SafeSetActive(enabled);
    }
}
