namespace Engine;

/// <summary>A member of an object by name, or a part of one: "Position.y" in a vector, "Parts.Icon" in a record.</summary>
internal static class MemberPath
{
    public static void Set(object owner, string path, string text, Scope scope) =>
        Change(owner, path, (_, type) => Values.Read(text, type, scope));

    /// <summary>Replaces the value at the path with the function's result.</summary>
    public static void Change(object owner, string path, Func<object?, Type, object?> change)
    {
        int point = path.IndexOf('.');
        var member = Get(owner, point < 0 ? path : path[..point]);
        if (point < 0)
        {
            member.Set(owner, change(member.Get(owner), member.Type));
            return;
        }
        object part = member.Get(owner) ?? throw new FormatException($"'{member.Name}' is empty, so '{path}' can't be set");
        part = CopyOf(part);
        Change(part, path[(point + 1)..], change);
        member.Set(owner, part);
    }

    /// <summary>The member at the end of the path and its owner, or null.</summary>
    public static (object Owner, StoredMember Member)? Find(object owner, string path)
    {
        int point = path.IndexOf('.');
        var member = Members.Of(owner.GetType()).Find(point < 0 ? path : path[..point]);
        if (member is null)
            return null;
        if (point < 0)
            return (owner, member);
        return member.Get(owner) is { } part ? Find(part, path[(point + 1)..]) : null;
    }

    private static StoredMember Get(object owner, string name)
    {
        var members = Members.Of(owner.GetType());
        return members.Find(name)
            ?? throw new FormatException($"{owner.GetType().Name} has no field '{name}'{Suggestions.Hint(name, members.Names)}");
    }

    /// <summary>Copy a record before changing it, since it may be shared, as default values are.</summary>
    private static object CopyOf(object part) => part.GetType().GetMethod("<Clone>$")?.Invoke(part, null) ?? part;
}
