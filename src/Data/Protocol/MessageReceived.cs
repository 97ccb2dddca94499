using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The envelope of a named server event on the game socket.</summary>
public sealed class MessageReceived<T>
{
    public T? payload { get; set; }

    /// <summary>An event with an id that was delivered before is dropped.</summary>
    [JsonProperty("_msg_id_")] public string? MessageId { get; set; }

    [JsonProperty("_must_ack_")] public bool MustAck { get; set; }
}
