/*
 * Turns JSON lists of colours into named palettes; Load passes each entry through Read, so one
 * list of the wrong length fails the whole load.
 */
using System.Text.Json;

namespace Engine;

/// <summary>The palettes shared by the effects of a folder.</summary>
internal sealed record ToneFile(Dictionary<string, Tones> Tones)
{
    /// <exception cref="FormatException">Says what is wrong.</exception>
    public static ToneFile Load(AssetFile file)
    {
        var colors = JsonSerializer.Deserialize<Dictionary<string, string[]>>(file.ReadText())!;
        return new(colors.ToDictionary(entry => entry.Key, entry => Read(entry.Key, entry.Value)));
    }

    /// <summary>
    /// The order in the list decides the tone: rim, main, light, core.
    /// </summary>
    private static Tones Read(string name, string[] colors) => colors.Length == 4
        ? new(Color.Parse(colors[0]), Color.Parse(colors[1]), Color.Parse(colors[2]), Color.Parse(colors[3]))
        : throw new FormatException($"'{name}' has {colors.Length} tones in place of 4");
}
