namespace Engine;

/// <summary>
/// Clones an object tree. References within the tree are remapped, and lists and mutable records are cloned. Assets, plain
/// classes and objects outside the tree are shared.
/// </summary>
public sealed class Copier
{
    private readonly List<EngineObject> sources = ListPool<EngineObject>.Rent();
    private Dictionary<object, object>? cloned;

    private Copier() { }

    /// <summary>
    /// Returns the clone of an object, component or transform in the copied tree; anything else is returned unchanged.
    /// </summary>
    public T Find<T>(T item) where T : class => item switch
    {
        EngineObject engineObject => engineObject.CloneTarget as T ?? item,
        Transform transform => (transform.Object.CloneTarget as SceneObject)?.Transform as T ?? item,
        _ => item,
    };

    /// <summary>Clones or remaps a stored value for the copy.</summary>
    public T Value<T>(T value) => (T)CopyValue(value)!;

    internal static SceneObject Clone(SceneObject source)
    {
        var copier = new Copier();
        try
        {
            var copy = copier.CloneTree(source);
            copier.CopyComponents();
            return copy;
        }
        finally
        {
            foreach (var item in copier.sources)
                item.CloneTarget = null;
            ListPool<EngineObject>.Return(copier.sources);
        }
    }

    internal void CopyStored(Component source, Component copy)
    {
        foreach (var member in source.Class.CopiedByReflection)
            member.Set(copy, CopyValue(member.Get(source)));
    }

    /// <summary>Records a clone, so that further references to the same value map to it.</summary>
    internal void Remember(object source, object clone) =>
        (cloned ??= new(ReferenceEqualityComparer.Instance))[source] = clone;

    internal object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject or Transform:
                return Find(value);
            case SignalBase signal:
                return signal.Copy(this);
        }
        var how = ValueCopier.Of(value.GetType());
        if (how is null)
            return value;
        return cloned is not null && cloned.TryGetValue(value, out object? known) ? known : how.Copy(value, this);
    }

    private SceneObject CloneTree(SceneObject source)
    {
        var copy = source.CloneBare();
        Pair(source, copy);
        for (int i = 0; i < source.Components.Count; i++)
            Pair(source.Components[i], copy.Attach(source.Components[i].Class));
        for (int i = 0; i < source.Children.Count; i++)
            copy.AdoptClone(CloneTree(source.Children[i]));
        return copy;
    }

    private void Pair(EngineObject source, EngineObject copy)
    {
        source.CloneTarget = copy;
        sources.Add(source);
    }

    private void CopyComponents()
    {
        foreach (var item in sources)
        {
            if (item is not Component source)
                continue;
            var copy = (Component)source.CloneTarget!;
            copy.CopyEnabled(source);
            source.CopyTo(copy, this);
            foreach (var field in source.Class.Signals)
                if (field.GetValue(source) is SignalBase signal && field.GetValue(copy) is SignalBase copiedSignal)
                    signal.CopyTo(copiedSignal, this);
        }
    }
}
