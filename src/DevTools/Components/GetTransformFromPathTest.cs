using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Finds a transform by names, as <see cref="Utils.GetTransformFromIndexPath"/> does by indices.</summary>
public sealed class GetTransformFromPathTest : Component
{
    [Stored] public string Path { get; set; } = "";

    [Stored] public bool Test { get; set; }

    /// <param name="path">Names joined by "#", such as "arena#gate".</param>
    /// <param name="current">Null starts at the scene's root objects.</param>
    /// <returns>Null for an empty path, and when a name is missing, which is logged.</returns>
    public static Transform? GetTransformFromRoot(string path, Transform? current)
    {
        Transform? found = null;
        while (path != "")
        {
            int end = path.IndexOf('#');
            string name = end < 0 ? path : path[..end];
            var candidates = current?.Object.Children ?? Scenes.Active.Roots;
            found = current = candidates.FirstOrDefault(candidate => candidate.Name == name)?.Transform;
            if (found == null)
            {
                LogManager.LogError("Could not find transform at path: " + path);
                return null;
            }
            path = end < 0 ? "" : path[(end + 1)..];
        }
        return found;
    }
}
