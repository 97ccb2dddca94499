/*
 * Maps shader names to files and loads them on demand. Find looks a name up in the table and loads
 * its path, while ByGroup runs Find over all grouped entries once and keeps the result until the
 * engine resets. Install bypasses the names and gives the world shader directly to the two shared
 * materials.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>The game's shaders by name. Surfaces differ only in their values here, so most names share one file.</summary>
public static class GameShaders
{
    public const string Water = "Brask/Environment/Environment Water";
    public const string PostEffects = "Brask/Brask_PostEffectsUltimate";
    public const string PlanarReplacement = "Brask/Internal/Brask_CharacterPlanarReplace";

    private const string World = "shaders/world";

    /// <summary>
    /// Entries with a null group can be found by name but don't appear in ByGroup.
    /// </summary>
    private static readonly (string? Group, string Name, string Path)[] all =
    [
        ("Character", "Brask/Character/Character Glass", World),
        ("Character", "Brask/Character/Character Ultimate", World),
        ("Character", "Brask/Character/Character Ultimate Transparent MasterAlpha", World),
        ("Character", "Brask/Character/Character Ultimate Transparent", World),
        ("Environment", "Brask/Environment/Environment No Lightmap", World),
        ("Environment", "Brask/Environment/Environment Playfield", World),
        ("Environment", "Brask/Environment/Environment Sway", World),
        ("Environment", "Brask/Environment/Environment Ultimate Transparent", World),
        ("Environment", "Brask/Environment/UnlitMobile", World),
        ("Environment", Water, "shaders/water"),
        ("Environment", "Brask/Environment/Environment Water Transparent", "shaders/water"),
        ("PostEffects", "Brask/Brask_PostEffectsBg", "shaders/ui-blur"),
        (null, PostEffects, "shaders/post-effects"),
        (null, PlanarReplacement, "shaders/reflected"),
    ];

    /// <summary>
    /// Null until ByGroup is first read, and again after a reset.
    /// </summary>
    private static Dictionary<string, List<Shader>>? byGroup;

    public static IReadOnlyDictionary<string, List<Shader>> ByGroup => byGroup ??= LoadGroups();

    /// <summary>Makes figures and scenery use the game's shader, which reads the render globals.</summary>
    public static void Install() => Material.Figure.Shader = Material.Scenery.Shader = Assets.Installed.Load<Shader>(World) ?? Material.Figure.Shader;

    public static Shader? Find(string name)
    {
        // An unknown name makes Array.Find return a default tuple with a null path, so it ends
        // like a failed load: logged, with null returned.
        var shader = Array.Find(all, entry => entry.Name == name).Path is { } path ? Assets.Installed.Load<Shader>(path) : null;
        if (shader == null)
            LogManager.Log("Could not find shader: " + name, LogChannel.RENDERING, LogColor.RED);
        return shader;
    }

    private static Dictionary<string, List<Shader>> LoadGroups()
    {
        // Drops the cache on a reset, so that the next read loads the shaders again.
        EngineHost.OnReset(static () => byGroup = null);
        // Shaders that fail to load are dropped by OfType, but their group stays, if need be with
        // an empty list. Environment has seven names and so yields at most seven entries.
        return all.Where(entry => entry.Group != null)
            .GroupBy(entry => entry.Group!, entry => Find(entry.Name))
            .ToDictionary(group => group.Key, group => group.OfType<Shader>().ToList());
    }
}
