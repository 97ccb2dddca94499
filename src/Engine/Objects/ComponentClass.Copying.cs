using System.Reflection;

namespace Engine;

internal sealed partial class ComponentClass
{
    private StoredMember[]? copied;
    private FieldInfo[]? signals;

    /// <summary>The stored members of those classes in the hierarchy that don't override CopyTo.</summary>
    public StoredMember[] CopiedByReflection => copied ??= FindCopied();

    /// <summary>The signal fields. Their bindings are always copied, even if the class overrides CopyTo.</summary>
    public FieldInfo[] Signals => signals ??= [.. Bases.SelectMany(at => at.GetFields(OWN | BindingFlags.DeclaredOnly)).Where(IsSignal)];

    private IEnumerable<Type> Bases
    {
        get
        {
            for (var at = Type; at != typeof(Component); at = at.BaseType!)
                yield return at;
        }
    }

    private StoredMember[] FindCopied() =>
    [
        .. Bases
            .Where(at => at.GetMethod(nameof(Component.CopyTo), OWN | BindingFlags.DeclaredOnly) is null)
            .SelectMany(StoredMembers.DeclaredBy)
            .Where(member => !member.Type.IsAssignableTo(typeof(SignalBase))),
    ];

    private static bool IsSignal(FieldInfo field) => field.FieldType.IsAssignableTo(typeof(SignalBase));
}
