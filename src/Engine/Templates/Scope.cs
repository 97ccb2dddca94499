namespace Engine;

/// <summary>The context for resolving a value: the file's bundle for asset ids, and the owning object for paths.</summary>
internal sealed record Scope(XmlFile File, SceneObject? Owner = null, SceneObject? Root = null)
{
    /// <summary>The object at ".", "..", "Row/Icon" or, from the root of the file, "/Footer".</summary>
    public SceneObject Get(string path)
    {
        if (Owner is null || Root is null)
            throw new FormatException($"'{path}' can't be resolved: this file has no objects");
        var from = path.StartsWith('/') ? Root : Owner;
        var at = from;
        foreach (string part in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            at = at.Child(part) ?? throw new FormatException(
                $"'{path}': {at.Path} has no child '{part}'{Suggestions.HintOrAll(part, [.. at.Children.Select(child => child.Name)])}");
        return at;
    }
}
