using System.Reflection;

namespace Engine;

/// <summary>Clones the stored values of one type.</summary>
internal abstract class ValueCopier
{
    private const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, ValueCopier?> cache = [];

    /// <summary>Returns null if values of that type are shared between clones.</summary>
    public static ValueCopier? Of(Type type)
    {
        if (!cache.TryGetValue(type, out var found))
            cache[type] = found = Make(type);
        return found;
    }

    public abstract object Copy(object source, Copier copier);

    /// <summary>Whether values of the type can't refer into the tree and so need no cloning.</summary>
    protected static bool IsPlain(Type type) =>
        type == typeof(string) || type.IsPrimitive || type.IsEnum || type.IsPointer ||
        (type.IsValueType && FieldsOf(type).All(field => IsPlain(field.FieldType)));

    protected static FieldInfo[] FieldsOf(Type type)
    {
        var fields = new List<FieldInfo>();
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
            fields.AddRange(at.GetFields(DECLARED));
        return [.. fields];
    }

    private static ValueCopier? Make(Type type)
    {
        if (type.IsSZArray)
            return Make(typeof(ArrayCopier<>), type.GetElementType()!);
        if (type.IsValueType)
            return IsPlain(type) ? null : new RecordCopier(FieldsOf(type));
        if (type.Namespace == typeof(List<>).Namespace && type.GetConstructor([]) is not null
            && type.GetInterfaces().FirstOrDefault(IsCollection) is { } collection)
            return Make(typeof(CollectionCopier<,>), type, collection.GetGenericArguments()[0]);

        // Plain classes are shared because their identity matters, and immutable records because it is safe.
        bool isRecord = type.GetMethod("<Clone>$") is not null;
        return isRecord && FieldsOf(type) is var fields && fields.Any(field => !field.IsInitOnly) ? new RecordCopier(fields) : null;
    }

    private static ValueCopier Make(Type kind, params Type[] types) =>
        (ValueCopier)Activator.CreateInstance(kind.MakeGenericType(types))!;

    private static bool IsCollection(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ICollection<>);
}
