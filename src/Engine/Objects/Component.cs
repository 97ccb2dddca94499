namespace Engine;

/// <summary>A behaviour attached to a scene object. Subclasses override the hooks they need.</summary>
public abstract partial class Component : EngineObject
{
    private bool enabled = true;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The rectangle of its object. Only for components that live in a canvas.</summary>
    public UIRect Rect => Object.Rect ?? throw new InvalidOperationException($"{Object.Path} is not a rectangle");

    /// <summary>The component's own flag, regardless of whether its object is active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || Destroyed)
                return;
            enabled = value;
            Refresh();
        }
    }

    /// <summary>True while it is enabled and its object is active in the tree, that is, between OnEnable and OnDisable.</summary>
    public bool IsActive { get; private set; }

    internal ComponentClass Class { get; private set; } = null!;

    public T? Get<T>() where T : class => Object.Get<T>();

    public T GetOrAdd<T>() where T : Component, new() => Object.GetOrAdd<T>();

    public void GetAll<T>(List<T> into) where T : class => Object.GetAll(into);

    public T? GetInParents<T>() where T : class => Object.GetInParents<T>();

    public T? GetInChildren<T>(bool inactive = false) where T : class => Object.GetInChildren<T>(inactive);

    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class => Object.GetAllInChildren(into, inactive);

    /// <summary>Marks it for destruction at the next removal point. It stays usable until then.</summary>
    public void Destroy() => DestroyQueue.Mark(this);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>
    /// Copies the stored values to a new clone. By default this uses reflection; an override copies its own class's fields
    /// and calls the base for the rest.
    /// </summary>
    protected internal virtual void CopyTo(Component copy, Copier copier) =>
        copier.CopyStored(this, copy);

    internal void AttachTo(SceneObject owner, ComponentClass kind)
    {
        Object = owner;
        Class = kind;
    }

    internal void CopyEnabled(Component source) => enabled = source.enabled;
}
