using System.Reflection;

namespace Engine;

/// <summary>A field or property that templates set and clones copy.</summary>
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

    /// <summary>Whether its type is nullable. Uses reflection.</summary>
    public bool MayBeNull =>
        Type.IsValueType
        || (Member is FieldInfo memberField ? new NullabilityInfoContext().Create(memberField) : new NullabilityInfoContext().Create(property!))
            .ReadState != NullabilityState.NotNull;

    public object? Get(object owner) => field is not null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field is not null)
            field.SetValue(owner, value);
        else
            // Let the setter's exception through unwrapped.
            property!.SetValue(owner, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>Wraps a settable property. Plain records use these instead of marked members.</summary>
    public static StoredMember Of(PropertyInfo property) => new(property, property.PropertyType);

    /// <summary>Wraps a public field or a marked member; returns null for any other.</summary>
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

    // On the engine's own components, every publicly settable property is stored without a mark.
    private static bool IsOpenSetting(PropertyInfo property) =>
        property.DeclaringType!.Assembly == typeof(StoredMember).Assembly
        && property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true }
        && property.GetIndexParameters().Length == 0;
}
