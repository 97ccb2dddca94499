namespace Engine;

/// <summary>Finds what an object offers for a field of some type: itself, its transform or a component.</summary>
internal static class FieldCandidates
{
    public static object? Find(SceneObject source, Type type)
    {
        if (type.IsInstanceOfType(source))
            return source;
        if (type.IsInstanceOfType(source.Transform))
            return source.Transform;
        foreach (var component in source.Components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    public static object Get(SceneObject source, Type type) =>
        Find(source, type) ?? throw new FormatException($"{source.Path} has no {type.Name}");

    /// <summary>Whether fields of that type are filled with objects of the same tree.</summary>
    public static bool IsInTree(Type type) =>
        type == typeof(SceneObject) || type.IsAssignableTo(typeof(Transform)) || type.IsAssignableTo(typeof(Component))
        || (type.IsInterface && Values.ItemType(type) is null && !type.IsGenericType);
}
