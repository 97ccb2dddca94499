/*
 * Reads the "replays" array of a JSON object into a list that starts empty.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class Replays
{
    [JsonProperty("replays")] public List<Replay> ReplayList { get; set; } = [];
}
