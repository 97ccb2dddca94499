using System.Reflection;

namespace Engine;

/// <summary>Cached reflection data for a component class.</summary>
internal sealed partial class ComponentClass
{
    private const BindingFlags OWN = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly Dictionary<Type, ComponentClass> cache = [];

    private ComponentClass(Type type)
    {
        Type = type;
        foreach (var hook in Enum.GetValues<Hooks>())
            if (hook != Hooks.None && Overrides(type, "On" + hook))
                Hooks |= hook;
    }

    public Type Type { get; }

    public Hooks Hooks { get; }

    public static ComponentClass Of(Type type)
    {
        if (!cache.TryGetValue(type, out var found))
            cache[type] = found = new ComponentClass(type);
        return found;
    }

    public Component Make() => (Component)Activator.CreateInstance(Type, nonPublic: true)!;

    private static bool Overrides(Type type, string hook)
    {
        for (var at = type; at != typeof(Component); at = at.BaseType!)
            foreach (var method in at.GetMember(hook, MemberTypes.Method, OWN | BindingFlags.DeclaredOnly))
                if (((MethodInfo)method).GetBaseDefinition().DeclaringType == typeof(Component))
                    return true;
        return false;
    }
}
