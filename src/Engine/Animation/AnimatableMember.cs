using System.Reflection;

namespace Engine;

/// <summary>Reads and writes a member of a class without boxing; made once and shared by all its objects.</summary>
internal abstract class AnimatableMember
{
    private const BindingFlags ANY = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<(Type, string), AnimatableMember?> cache = [];

    /// <summary>The member of that class that "Member" or "Member.part" names, if it holds a number that can be written.</summary>
    public static AnimatableMember? Find(Type owner, string field)
    {
        if (!cache.TryGetValue((owner, field), out var found))
            cache[(owner, field)] = found = Make(owner, field);
        return found;
    }

    public abstract AnimatableFloat On(object owner);

    private static AnimatableMember? Make(Type owner, string field)
    {
        int dot = field.IndexOf('.');
        string name = dot < 0 ? field : field[..dot];
        string part = dot < 0 ? "" : field[(dot + 1)..];
        for (var at = owner; at is not null; at = at.BaseType)
        {
            foreach (var member in at.GetMember(name, MemberTypes.Field | MemberTypes.Property, ANY | BindingFlags.DeclaredOnly))
            {
                if (StoredMember.From(member) is null)
                    continue;
                var type = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
                return FloatAccessors.Find(type, part) is { } number
                    ? (AnimatableMember)Activator.CreateInstance(typeof(AnimatableMember<,>).MakeGenericType(at, type), member, number)!
                    : null;
            }
        }
        return null;
    }
}
