using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What the player wants to hear, and whether he wants mail.</summary>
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
