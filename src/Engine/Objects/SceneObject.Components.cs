namespace Engine;

// Components and messages to them.
public sealed partial class SceneObject
{
    private readonly SnapshotList<Component> components = new();

    public SnapshotList<Component> Components => components;

    public T Add<T>() where T : Component, new() => (T)Add(typeof(T));

    /// <summary>On an active object OnCreate and OnEnable run inside the call.</summary>
    public Component Add(Type type)
    {
        var component = Attach(ComponentClass.Of(type));
        component.Create();
        component.Refresh();
        return component;
    }

    /// <summary>Calls the <see cref="HandlerAttribute"/> methods of that exact name on an active object's components.</summary>
    public void Send(string handler, object? argument = null)
    {
        if (!activeInTree)
            return;
        foreach (var component in components)
            if (!component.Destroyed)
                component.Class.FindHandler(handler)?.Call(component, argument);
    }

    /// <summary>Adds a component without running its hooks.</summary>
    internal Component Attach(ComponentClass kind)
    {
        var component = kind.Make();
        component.AttachTo(this, kind);
        if (Destroyed)
            component.Destroyed = true;
        else
            components.Add(component);
        return component;
    }

    internal void Drop(Component component) => components.Remove(component);
}
