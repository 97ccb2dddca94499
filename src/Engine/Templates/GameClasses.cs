using System.Reflection;

namespace Engine;

/// <summary>Resolves class names in templates, in the engine and in the assemblies that the game registers.</summary>
public static class GameClasses
{
    private static readonly HashSet<Assembly> assemblies = [];
    private static readonly Dictionary<string, List<Type>> byName = [];

    static GameClasses() => Add(typeof(GameClasses).Assembly);

    /// <summary>Reads the assembly's classes, unless it is known. May run on a worker before the first template is read.</summary>
    public static void Add(Assembly assembly)
    {
        lock (assemblies)
            if (assemblies.Add(assembly))
                Index(assembly);
    }

    /// <summary>By short or full name.</summary>
    /// <exception cref="FormatException">Says why there is no such class that fits.</exception>
    internal static Type Get(string name, Type fitting)
    {
        var found = byName.GetValueOrDefault(name[(name.LastIndexOf('.') + 1)..], [])
            .Where(type => !name.Contains('.') || type.FullName == name)
            .ToList();
        var usable = found.Where(type => type.IsAssignableTo(fitting)).ToList();
        return usable.Count switch
        {
            1 => usable[0],
            0 when found.Count > 0 => throw new FormatException($"The class '{name}' is not a {fitting.Name}"),
            0 => throw new FormatException($"There is no class '{name}'{Suggestions.Hint(name, Names(fitting))}"),
            _ => throw new FormatException($"Several classes are called '{name}': write {string.Join(" or ", usable.Select(type => type.FullName))}"),
        };
    }

    /// <summary>A component class of the engine, which has an element of its name.</summary>
    internal static Type? FindEngineComponent(string name) => byName.GetValueOrDefault(name, []).Find(type =>
        type.Assembly == typeof(GameClasses).Assembly && type.IsAssignableTo(typeof(Component)));

    internal static IEnumerable<string> Names(Type fitting) =>
        byName.Where(entry => entry.Value.Exists(type => type.IsAssignableTo(fitting))).Select(entry => entry.Key);

    private static void Index(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || type.IsInterface || type.ContainsGenericParameters || type.Name.Contains('<'))
                continue;
            if (!byName.TryGetValue(type.Name, out var sameName))
                byName[type.Name] = sameName = [];
            sameName.Add(type);
        }
    }
}
