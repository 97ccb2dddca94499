using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

// Objects below the canvas by path: this is how the tutorial finds what it points at.
public sealed partial class WindowsManager
{
    private const char PATH_SEPARATOR = '#';

    /// <param name="indexPath">Child numbers such as "0#3#1"; empty: the start itself.</param>
    /// <param name="parentName">Where it starts; empty: at the canvas.</param>
    public static Transform? GetTransformFromIndexPath(string indexPath, string parentName)
    {
        if (Instance is not { } manager || (indexPath.Length == 0 && parentName.Length == 0))
            return null;
        Transform? start = manager.UICanvas.Rect;
        if (parentName.Length > 0)
            start = Scenes.Find(parentName)?.Transform;
        if (start == null)
            LogManager.LogError("Could not find parent: " + parentName);
        return start == null || indexPath.Length == 0 ? start : Utils.GetTransformFromIndexPath(indexPath, start);
    }

    /// <param name="path">Names of children such as "Footer#Close".</param>
    /// <param name="current">Where it starts; null: at the canvas.</param>
    public static Transform? GetTransformFromPath(string path, Transform? current = null)
    {
        current ??= Instance?.UICanvas.Rect;
        if (current == null || path.Length == 0)
            return null;
        string[] names = path.Split(PATH_SEPARATOR);
        for (int i = 0; i < names.Length; i++)
        {
            current = current.Object.Children.FirstOrDefault(child => child.Name.Length > 0 && child.Name == names[i])?.Transform;
            if (current != null)
                continue;
            LogManager.LogError("Could not find transform at path: " + string.Join(PATH_SEPARATOR, names[i..]));
            return null;
        }
        return current;
    }
}
