using System.Reflection;

namespace Engine;

internal sealed partial class ComponentClass
{
    private StoredMember[]? copied;

    /// <summary>What reflection has to copy: the stored members of all classes that do not copy theirs by hand.</summary>
    public StoredMember[] CopiedByReflection => copied ??= FindCopied();

    private StoredMember[] FindCopied()
    {
        var members = new List<StoredMember>();
        for (var at = Type; at != typeof(Component); at = at.BaseType!)
            if (at.GetMethod(nameof(Component.CopyTo), OWN | BindingFlags.DeclaredOnly) is null)
                members.AddRange(StoredMembers.DeclaredBy(at));
        return [.. members];
    }
}
