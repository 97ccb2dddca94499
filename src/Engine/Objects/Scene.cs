namespace Engine;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed partial class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    public SnapshotList<SceneObject> Roots { get; } = new();
}
