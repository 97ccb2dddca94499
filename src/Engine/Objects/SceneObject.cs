namespace Engine;

/// <summary>A named node of the scene graph, with a transform, components and children.</summary>
public sealed partial class SceneObject : EngineObject
{
    private string name;
    private string tag = "";
    private int layer;

    /// <summary>
    /// Creates an object under the parent, or at the root of the active scene. A child of a rectangle is a rectangle too.
    /// </summary>
    public SceneObject(string name, SceneObject? parent = null, bool rect = false)
        : this(name, rect || parent?.Rect is not null)
    {
        if (parent is { Destroyed: true })
        {
            Destroyed = true;
            return;
        }
        Place(parent, parent is null ? Scenes.Active : null);
        activeInTree = ShouldBeActive;
    }

    private SceneObject(string name, bool rect)
    {
        this.name = name;
        Transform = rect ? new UIRect(this) : new Transform(this);
        Rect = Transform as UIRect;
    }

    public string Name
    {
        get => name;
        set => name = Destroyed ? name : value;
    }

    public string Tag
    {
        get => tag;
        set => tag = Destroyed ? tag : value;
    }

    /// <summary>0 to 31; the game names them.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u);
            layer = Destroyed ? layer : value;
        }
    }

    public Transform Transform { get; }

    /// <summary>The transform as a rectangle; null outside a canvas.</summary>
    public UIRect? Rect { get; }

    /// <summary>Its path in the hierarchy, for log messages.</summary>
    public string Path => parent is null ? name : $"{parent.Path}/{name}";

    /// <summary>Creates a template root. It is outside all scenes, so its tree is never active and runs no hooks.</summary>
    internal static SceneObject Prototype(string name, bool rect = false) => new(name, rect);

    public override string ToString() => Path;
}
