using System.Reflection;

namespace Engine;

/// <summary>How copies treat a stored value of a type: shared, or cloned with these fields.</summary>
internal sealed class ValueShape
{
    private const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, ValueShape> known = [];

    private ValueShape(Type type)
    {
        if (IsContainer(type))
            return;
        var fields = new List<FieldInfo>();
        for (var at = type; at is not null && at != typeof(object) && at != typeof(ValueType); at = at.BaseType)
            fields.AddRange(at.GetFields(DECLARED));
        Fields = [.. fields];
        IsShared = type.IsValueType ? !MayRefer(type, []) : !IsChangeableRecord(type);
    }

    public bool IsShared { get; }

    public FieldInfo[] Fields { get; } = [];

    public static ValueShape Of(Type type)
    {
        if (!known.TryGetValue(type, out var found))
            known[type] = found = new ValueShape(type);
        return found;
    }

    private static bool IsContainer(Type type) =>
        type.IsArray || (type.IsGenericType &&
            (type.GetGenericTypeDefinition() == typeof(List<>) || type.GetGenericTypeDefinition() == typeof(Dictionary<,>)));

    // A plain class has an identity that counts and is shared, and a record that nobody can change may be.
    private bool IsChangeableRecord(Type type) =>
        type.GetMethod("<Clone>$") is not null && Fields.Any(field => !field.IsInitOnly);

    private static bool MayRefer(Type type, HashSet<Type> seen)
    {
        if (type.IsPrimitive || type.IsEnum || type.IsPointer || type == typeof(string) || !seen.Add(type))
            return false;
        return !type.IsValueType || type.GetFields(DECLARED).Any(field => MayRefer(field.FieldType, seen));
    }
}
