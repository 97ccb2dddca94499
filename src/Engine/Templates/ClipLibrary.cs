namespace Engine;

/// <summary>The clips of the installed <c>clips</c> folder by name, loaded on first use.</summary>
public static class ClipLibrary
{
    internal const string FOLDER = "clips";

    private static Dictionary<string, Clip>? clips;

    public static Clip? Find(string name) => Read().GetValueOrDefault(name);

    /// <exception cref="FormatException">There is no clip of that name.</exception>
    internal static Clip Get(string name) =>
        Find(name) ?? throw new FormatException($"There is no clip '{name}'{Suggestions.Hint(name, Read().Keys)}");

    /// <summary>For the content test: finds duplicate names, even among unused clips.</summary>
    internal static void Check() => Read();

    /// <summary>Clears the cache after the installed resources have changed.</summary>
    internal static void Reset() => clips = null;

    private static Dictionary<string, Clip> Read()
    {
        if (clips is not null)
            return clips;
        clips = [];
        foreach (var file in Assets.LoadAll<ClipFile>(FOLDER))
            foreach (var (clip, at) in file.Clips)
                if (!clips.TryAdd(clip.Name, clip))
                    ContentErrors.Report(at);
        return clips;
    }
}
