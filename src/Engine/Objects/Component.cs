namespace Engine;

/// <summary>A piece of behaviour on an object. Subclasses override the hooks they need.</summary>
public abstract partial class Component : EngineObject
{
    private bool enabled = true;

    public SceneObject Object { get; private set; } = null!;

    public Transform Transform => Object.Transform;

    /// <summary>The rectangle of its object. Only for components that live in a canvas.</summary>
    public UIRect Rect => Object.Rect ?? throw new InvalidOperationException($"{Object.Path} is no rectangle");

    /// <summary>Its own switch.</summary>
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

    /// <summary>Enabled on an object that is active in its tree: OnEnable has run, OnDisable not yet.</summary>
    public bool IsActive { get; private set; }

    internal ComponentClass Class { get; private set; } = null!;

    public T? Get<T>() where T : class => Object.Get<T>();

    public T GetOrAdd<T>() where T : Component, new() => Object.GetOrAdd<T>();

    public void GetAll<T>(List<T> into) where T : class => Object.GetAll(into);

    public T? GetInParents<T>() where T : class => Object.GetInParents<T>();

    public T? GetInChildren<T>(bool inactive = false) where T : class => Object.GetInChildren<T>(inactive);

    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class => Object.GetAllInChildren(into, inactive);

    /// <summary>Marks it for the next removal point; until then it stays whole.</summary>
    public void Destroy() => DestroyQueue.Mark(this);

    public override string ToString() => $"{Object?.Path} ({GetType().Name})";

    /// <summary>
    /// Hands its stored values to a fresh copy. Fields of the game's classes are copied by reflection;
    /// a class that overrides this copies its own fields by hand and calls the base for the others.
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
