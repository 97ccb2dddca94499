using System.Reflection;

namespace Engine;

/// <summary>
/// The members of a class that content can set: stored members, and the public properties of plain records and engine
/// components.
/// </summary>
internal sealed class Members
{
    private static readonly Dictionary<Type, Members> cache = [];

    private readonly Dictionary<string, StoredMember> byName;

    private Members(Type type)
    {
        // Vector and colour components are written in lower case: "Position.y".
        byName = new(type.IsValueType ? StringComparer.OrdinalIgnoreCase : StringComparer.Ordinal);
        // The most derived class comes first: its member hides one of the same name further up.
        foreach (var member in StoredMembers.Of(type))
            byName.TryAdd(member.Name, member);
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            if (property is { GetMethod: not null, SetMethod.IsPublic: true } && IsOpen(property))
                byName.TryAdd(property.Name, StoredMember.Of(property));
    }

    public IReadOnlyCollection<string> Names => byName.Keys;

    public IEnumerable<StoredMember> All => byName.Values;

    public static Members Of(Type type)
    {
        if (!cache.TryGetValue(type, out var members))
            cache[type] = members = new(type);
        return members;
    }

    private static bool IsOpen(PropertyInfo property) =>
        property.GetIndexParameters().Length == 0
        && !property.IsDefined(typeof(NotStoredAttribute))
        && (property.DeclaringType!.Assembly == typeof(Members).Assembly || !property.DeclaringType.IsAssignableTo(typeof(Component)));

    public StoredMember? Find(string name) => byName.GetValueOrDefault(name);
}
