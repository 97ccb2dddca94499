/*
 * Finds scene objects by name, tag, component or a path of child indices. Searches by name can
 * share a static cache, which PurgeFindCache empties. A failed look-up returns null, and only the
 * index path also logs why.
 */
using System.Globalization;
using Engine;

namespace Brask.Pellam;

// Look-ups in the tree of scene objects.
public static partial class Utils
{
    private static readonly Dictionary<(string Name, int ContainerId), SceneObject> cacheLookedup = [];

    /// <summary>
    /// The first object of that name at or below the container; without one the first active object of all scenes.
    /// </summary>
    /// <param name="useCache">Caches results per container until <see cref="PurgeFindCache"/>.</param>
    public static SceneObject? FindSceneObject(
        string name, SceneObject? container = null, bool findInactive = false, bool useCache = false)
    {
        // Without a container, findInactive and useCache have no effect.
        if (container == null)
            return Scenes.Find(name);
        if (!useCache)
            return container.FindDescendant(name, findInactive);

        var key = (name, container.Id);
        // An entry whose object is no longer live is ignored, and the search below replaces it if
        // it finds another.
        if (cacheLookedup.GetValueOrDefault(key).Live() is { } known)
            return known;
        var found = container.FindDescendant(name, findInactive);
        // Misses aren't cached, so an object that appears later can still be found.
        if (found != null)
            cacheLookedup[key] = found;
        return found;
    }

    public static void PurgeFindCache() => cacheLookedup.Clear();

    public static SceneObject? FindParentWithTag(SceneObject child, string tag)
    {
        // Starts at the parent, so the child's own tag doesn't count. The result is null when no
        // ancestor has the tag.
        var parent = child.Parent;
        while (parent != null && parent.Tag != tag)
            parent = parent.Parent;
        return parent;
    }

    /// <summary>
    /// Also starts above the child, so a component on the child itself doesn't count.
    /// </summary>
    public static SceneObject? FindParentWithComponent<T>(SceneObject child) where T : Component =>
        child.Parent?.GetInParents<T>()?.Object;

    /// <summary>Follows child indices from the transform down, such as "1#0".</summary>
    public static Transform? GetTransformFromIndexPath(string? indexPath, Transform? current)
    {
        // Each pass goes down one level. "1#0" first takes the second child and leaves "0", then
        // takes that child's first child and leaves null, which ends the loop.
        do
        {
            if (current == null || string.IsNullOrEmpty(indexPath))
            {
                LogManager.LogError("Invalid current transform or index path");
                return null;
            }

            int end = indexPath.IndexOf('#');
            string segment = end < 0 ? indexPath : indexPath[..end];
            if (!int.TryParse(segment, NumberStyles.Integer, CultureInfo.InvariantCulture, out int index))
            {
                LogManager.LogError("Invalid index string: " + segment);
                return null;
            }
            if (index < 0 || index >= current.Object.Children.Count)
            {
                LogManager.LogError(
                    $"<color=orange>Invalid child index at indexPath: {indexPath}; " +
                    $"Last valid transform: {current.Object.Name}</color>");
                return null;
            }

            current = current.Object.Child(index).Transform;
            // Null means that the path is used up, whereas the empty rest of "1#" brings another
            // pass, which reports an error.
            indexPath = end < 0 ? null : indexPath[(end + 1)..];
        }
        while (indexPath != null);
        return current;
    }
}
