/*
 * Gathers by reflection the public static methods of this assembly that carry
 * SampleScreenAttribute, each as an Action under its method name. They must take and return
 * nothing, and their names must differ in more than case, or building the table throws.
 */
using System.Reflection;

namespace Brask.Sarvik.UI;

/// <summary>All screens that open alone, by name.</summary>
public static class SampleScreens
{
    public static IReadOnlyDictionary<string, Action> All { get; } =
        typeof(SampleScreens).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
            .Where(method => method.IsDefined(typeof(SampleScreenAttribute)))
            .OrderBy(method => method.Name, StringComparer.Ordinal)
            .ToDictionary(method => method.Name, method => method.CreateDelegate<Action>(), StringComparer.OrdinalIgnoreCase);
}
