/*
 * Holds the text key and timing of one caption. FtueVideoSequenceWrapper sorts captions by Time,
 * so their order in the document does not matter.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record FtueVideoSequence
{
    [JsonProperty("loc_key")] public string LocalizationKey { get; init; } = "";

    /// <summary>Seconds into the video.</summary>
    [JsonProperty("time")] public float Time { get; init; }

    [JsonProperty("type")] public string TextType { get; init; } = "";
    [JsonProperty("duration")] public float Duration { get; init; }
}
