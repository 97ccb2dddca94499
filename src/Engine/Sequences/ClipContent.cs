using System.Reflection;

namespace Engine;

/// <summary>The authored data of a sequence clip. The game derives its own kinds.</summary>
public abstract class ClipContent
{
    private const BindingFlags DECLARED = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> inner = [];

    /// <summary>Creates the behaviour that runs the clip.</summary>
    /// <param name="owner">The object that plays the sequence.</param>
    protected internal abstract ClipBehaviour MakeBehaviour(SceneObject owner);

    /// <summary>Makes a deep copy, including nested clip contents.</summary>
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
