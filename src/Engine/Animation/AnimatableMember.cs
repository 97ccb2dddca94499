/*
 * Turns a class and a field path into an accessor that can serve many objects. Find looks in the
 * cache and on a miss calls Make, which searches the class and then its bases by reflection. The
 * caller binds the result to an object with On.
 */
using System.Reflection;

namespace Engine;

/// <summary>Cached accessors that read and write a member without boxing.</summary>
internal abstract class AnimatableMember
{
    private const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<(Type, string), AnimatableMember?> cache = [];

    /// <summary>Finds the writable float named "Member" or "Member.part" on that class, or null.</summary>
    public static AnimatableMember? Find(Type owner, string field)
    {
        // Failed searches are cached as null, so a missing name costs only one search.
        if (!cache.TryGetValue((owner, field), out var found))
            cache[(owner, field)] = found = Make(owner, field);
        return found;
    }

    public abstract AnimatableFloat On(object owner);

    private static AnimatableMember? Make(Type owner, string field)
    {
        // Splits at the first dot: "Size.x" gives "Size" and "x", while "Size" gives an empty
        // part.
        int dot = field.IndexOf('.');
        string name = dot < 0 ? field : field[..dot];
        string part = dot < 0 ? "" : field[(dot + 1)..];
        for (var at = owner; at is not null; at = at.BaseType)
        {
            // Reflection on a derived class omits its bases' private members, so each level is
            // asked for its own.
            foreach (var member in at.GetMember(name, MemberTypes.Field | MemberTypes.Property, ANY | BindingFlags.DeclaredOnly))
            {
                if (StoredMember.From(member) is null)
                    continue;
                var type = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
                // The first stored member found ends the search, even if its type has no such
                // part.
                return FloatAccessors.Find(type, part) is { } number
                    ? (AnimatableMember)Activator.CreateInstance(typeof(AnimatableMember<,>).MakeGenericType(at, type), member, number)!
                    : null;
            }
        }
        return null;
    }
}
