using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shortcuts for parts that a template may leave out.</summary>
public static class ExtensionMethods
{
    public static void SafeSetActive(this Component? component, bool active) => component.Live()?.Object.SafeSetActive(active);

    public static void SafeSetActive(this SceneObject? target, bool active)
    {
        if (target.Live() is { } living)
            living.Active = active;
    }

    /// <returns>Such as "/Hub/Footer/Close".</returns>
    public static string GetPath(this SceneObject target) => "/" + target.Path;
}
