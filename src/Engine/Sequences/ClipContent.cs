using System.Reflection;

namespace Engine;

/// <summary>What the author of a sequence says about a clip. The game derives its own kinds.</summary>
public abstract class ClipContent
{
    private const BindingFlags DECLARED = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> inner = [];

    /// <summary>What does it while the clip runs.</summary>
    /// <param name="owner">The object that plays the sequence.</param>
    protected internal abstract ClipBehaviour MakeBehaviour(SceneObject owner);

    /// <summary>A copy that can be changed alone, with copies of the contents in its fields.</summary>
    internal ClipContent Copy()
    {
        var copy = (ClipContent)MemberwiseClone();
        foreach (var field in InnerOf(GetType()))
            field.SetValue(copy, (field.GetValue(this) as ClipContent)?.Copy());
        return copy;
    }

    private static FieldInfo[] InnerOf(Type type)
    {
        if (inner.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var at = type; at != typeof(ClipContent); at = at.BaseType!)
            fields.AddRange(at.GetFields(DECLARED).Where(field => field.FieldType.IsAssignableTo(typeof(ClipContent))));
        return inner[type] = [.. fields];
    }
}
