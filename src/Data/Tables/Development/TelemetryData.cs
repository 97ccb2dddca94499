/*
 * Pairs a telemetry event's id with a frequency, under an id of its own.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record TelemetryData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("e_id")] public string event_id { get; init; } = "";
    [JsonProperty("freq")] public int frequency { get; init; }
}
