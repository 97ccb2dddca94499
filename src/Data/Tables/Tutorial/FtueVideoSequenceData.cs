using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A caption of an introduction video.</summary>
public sealed record FtueVideoSequenceData
{
    [JsonProperty("sequence")] public string SequenceId { get; init; } = "";
    [JsonProperty("en")] public FtueVideoSequence EnglishSequence { get; init; } = new();
}
