/*
 * Gathers by reflection the members that StoredMember.From accepts and keeps one array per type,
 * which all callers share and so must not change.
 */
using System.Reflection;

namespace Engine;

/// <summary>Caches the stored members of a class and its bases.</summary>
internal static class StoredMembers
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out, or the walk up the bases in Of would list them
    /// again.
    /// </summary>
    private const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, StoredMember[]> cache = [];

    /// <summary>The stored members, most derived class first.</summary>
    public static StoredMember[] Of(Type type)
    {
        if (cache.TryGetValue(type, out var found))
            return found;
        var members = new List<StoredMember>();
        // Stops below Component, whose own members are therefore left out.
        for (var at = type; at is not null && at != typeof(Component) && at != typeof(object); at = at.BaseType)
            members.AddRange(DeclaredBy(at));
        return cache[type] = [.. members];
    }

    public static IEnumerable<StoredMember> DeclaredBy(Type type) =>
        type.GetMembers(DECLARED).Select(StoredMember.From).OfType<StoredMember>();
}
