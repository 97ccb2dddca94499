/*
 * Holds three volumes and a mail switch; a key missing from the JSON leaves its initializer in
 * force, so music starts at 0.75 and ambience at 0.6.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The player's sound and mail options.</summary>
public sealed class Options
{
    public const float MusicVolOrig = 0.75f;
    public const float SfxVolOrig = 0.75f;
    public const float AmbienceVolOrig = 0.6f;

    [JsonProperty("music")] public float musicVol { get; set; } = MusicVolOrig;
    [JsonProperty("sfx")] public float sfxVol { get; set; } = SfxVolOrig;
    [JsonProperty("ambience")] public float ambienceVol { get; set; } = AmbienceVolOrig;
    [JsonProperty("email")] public bool email { get; set; } = true;
}
