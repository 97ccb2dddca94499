/*
 * Holds one pushed message and runs its payload; without a payload it does nothing.
 */
using Newtonsoft.Json;

namespace Brask.Client.SocketPush;

public sealed class SocketPushMessage
{
    [JsonProperty("payload"), JsonConverter(typeof(SocketPushMessageConverter))]
    public SocketPushMessagePayload? Payload { get; set; }

    public void ProcessMessage() => Payload?.ProcessPush();
}
