using System.Reflection;

namespace Engine;

/// <summary>A field or property that templates fill and copies take over.</summary>
internal sealed class StoredMember
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    private StoredMember(MemberInfo member, Type type)
    {
        Member = member;
        Type = type;
        field = member as FieldInfo;
        property = member as PropertyInfo;
    }

    public MemberInfo Member { get; }

    public string Name => Member.Name;

    public Type Type { get; }

    /// <summary>Whether its type lets it stay null. Costs some reflection.</summary>
    public bool MayBeNull =>
        Type.IsValueType
        || (Member is FieldInfo one ? new NullabilityInfoContext().Create(one) : new NullabilityInfoContext().Create(property!))
            .ReadState != NullabilityState.NotNull;

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            // A setter's own complaint, not one about a failed call.
            property!.SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>Any property that can be set: plain records have those in place of marked members.</summary>
    public static StoredMember Of(PropertyInfo property) => new(property, property.PropertyType);

    /// <summary>The member as a stored one: a public field, or anything marked; null if it is not stored.</summary>
    public static StoredMember? From(MemberInfo member)
    {
        bool marked = member.IsDefined(typeof(StoredAttribute));
        if (member.IsDefined(typeof(NotStoredAttribute)))
            return null;
        return member switch
        {
            FieldInfo { IsInitOnly: false, IsStatic: false } field when marked || field.IsPublic => new(field, field.FieldType),
            PropertyInfo { CanRead: true, CanWrite: true } property when marked || IsOpenSetting(property) =>
                new(property, property.PropertyType),
            _ => null,
        };
    }

    // The engine's own components need no marks: all that can be set from outside is a setting.
    private static bool IsOpenSetting(PropertyInfo property) =>
        property.DeclaringType!.Assembly == typeof(StoredMember).Assembly
        && property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true }
        && property.GetIndexParameters().Length == 0;
}
