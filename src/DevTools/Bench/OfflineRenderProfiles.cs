using Engine;
using Newtonsoft.Json.Linq;

namespace Brask.Sarvik.DevTools;

/// <summary>The server's render profiles, read straight from its file, for tools that start no server.</summary>
public static class OfflineRenderProfiles
{
    /// <summary>Cheapest first, like the levels of the settings screen.</summary>
    public static List<RenderProfile> Read() =>
        [.. ReadFile()["profiles"]!.ToObject<List<RenderProfile>>()!.OrderByDescending(profile => profile._id, StringComparer.Ordinal)];

    /// <param name="level">An index into the profiles. Null takes the one that a software renderer gets.</param>
    public static void Use(SceneObject boot, string? level)
    {
        var profiles = Read();
        string? softwareDefault = (string?)ReadFile()["softwareDefault"];
        var profile = level == null ? profiles.Find(profile => profile._id == softwareDefault)
            : int.TryParse(level, out int index) ? profiles.ElementAtOrDefault(index)
            : null;
        boot.GetOrAdd<RenderProfileManager>().UseOffline(profile ?? throw new CommandException($"The quality must be from 0 to {profiles.Count - 1}"));
        Screen.SceneHeight = profile.screen_width_int;
    }

    private static JObject ReadFile() => JObject.Parse(File.ReadAllText(Path.Combine(Assets.FindContentFolder()!, "server", "render_profiles.json")));
}
