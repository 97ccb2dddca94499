using System.Reflection;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.DevTools;

/// <summary>A screen that opens alone: a static method marked <see cref="SampleScreenAttribute"/>.</summary>
public sealed record PreviewScreen(string Name, Action Open, SampleScreenAttribute Sample)
{
    private const BindingFlags STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The prepared player who is signed in first; null if the screen needs no server.</summary>
    public string? Player => Sample.Player;

    /// <summary>The screens of the game and of the developer tools, by name.</summary>
    public static IReadOnlyDictionary<string, PreviewScreen> All { get; } =
        new[] { typeof(GameContent).Assembly, typeof(PreviewScreen).Assembly }
            .SelectMany(assembly => assembly.GetTypes())
            .SelectMany(type => type.GetMethods(STATIC))
            .Where(method => method.IsDefined(typeof(SampleScreenAttribute)))
            .Select(method => new PreviewScreen(method.Name, method.CreateDelegate<Action>(), method.GetCustomAttribute<SampleScreenAttribute>()!))
            .OrderBy(screen => screen.Name, StringComparer.Ordinal)
            .ToDictionary(screen => screen.Name, StringComparer.OrdinalIgnoreCase);
}
