using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Clones a tree. References inside it are re-pointed, lists and changeable records cloned;
/// assets, plain classes and everything outside the tree are shared.
/// </summary>
public sealed class Copier
{
    private readonly List<Mortal> sources = [];
    private readonly Dictionary<object, object> cloned = new(ReferenceEqualityComparer.Instance);

    private Copier() { }

    /// <summary>The clone of that object or component if it belongs to the copied tree, else itself.</summary>
    public T Find<T>(T thing) where T : class => thing switch
    {
        Mortal mortal => mortal.Twin as T ?? thing,
        Transform transform => (transform.Object.Twin as SceneObject)?.Transform as T ?? thing,
        _ => thing,
    };

    /// <summary>A stored value as the copy shall hold it. <paramref name="initial"/> is what it holds already.</summary>
    public T Value<T>(T value, T? initial = default) => (T)CopyValue(value, initial)!;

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
            foreach (var thing in copier.sources)
                thing.Twin = null;
        }
    }

    internal void CopyStored(Component source, Component copy)
    {
        foreach (var member in source.Class.CopiedByReflection)
        {
            object? value = member.Get(source);
            member.Set(copy, value is ICopied ? CopyValue(value, member.Get(copy)) : CopyValue(value, null));
        }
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

    private void Pair(Mortal source, Mortal copy)
    {
        source.Twin = copy;
        sources.Add(source);
    }

    private void CopyComponents()
    {
        foreach (var thing in sources)
        {
            if (thing is not Component source)
                continue;
            var copy = (Component)source.Twin!;
            copy.TakeSwitch(source);
            source.CopyTo(copy, this);
        }
    }

    private object? CopyValue(object? value, object? initial)
    {
        switch (value)
        {
            case null or string:
                return value;
            case Mortal or Transform:
                return Find(value);
            case ICopied own:
                return own.CopyWith(this, initial);
        }
        var shape = ValueShape.Of(value.GetType());
        if (shape.IsShared)
            return value;
        if (cloned.TryGetValue(value, out var known))
            return known;
        return value switch
        {
            Array array => CopyArray(array),
            IList list => CopyList(list),
            IDictionary table => CopyTable(table),
            _ => CopyRecord(value, shape),
        };
    }

    private Array CopyArray(Array source)
    {
        var copy = (Array)source.Clone();
        cloned[source] = copy;
        if (copy.Rank == 1)
            for (int i = 0; i < copy.Length; i++)
                copy.SetValue(CopyValue(copy.GetValue(i), null), i);
        return copy;
    }

    private IList CopyList(IList source)
    {
        var copy = (IList)Activator.CreateInstance(source.GetType())!;
        cloned[source] = copy;
        foreach (object? item in source)
            copy.Add(CopyValue(item, null));
        return copy;
    }

    private IDictionary CopyTable(IDictionary source)
    {
        var copy = (IDictionary)Activator.CreateInstance(source.GetType())!;
        cloned[source] = copy;
        foreach (DictionaryEntry entry in source)
            copy.Add(CopyValue(entry.Key, null)!, CopyValue(entry.Value, null));
        return copy;
    }

    private object CopyRecord(object source, ValueShape shape)
    {
        object copy = RuntimeHelpers.GetUninitializedObject(source.GetType());
        if (!source.GetType().IsValueType)
            cloned[source] = copy;
        foreach (FieldInfo field in shape.Fields)
            field.SetValue(copy, CopyValue(field.GetValue(source), null));
        return copy;
    }
}
