using System.Reflection;

namespace Engine;

internal sealed partial class ComponentClass
{
    private StoredMember[]? copied;
    private FieldInfo[]? signals;

    /// <summary>What reflection has to copy: the stored members of all classes that do not copy theirs by hand.</summary>
    public StoredMember[] CopiedByReflection => copied ??= FindCopied();

    /// <summary>All fields that hold a signal: their bindings travel with every copy, also where a class copies by hand.</summary>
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
