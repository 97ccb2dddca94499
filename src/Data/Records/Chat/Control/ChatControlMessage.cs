using Newtonsoft.Json;

namespace Brask.ChatClient;

/// <summary>An instruction of the chat server to the client.</summary>
public sealed class ChatControlMessage
{
    [JsonConverter(typeof(ChatControlMessageConverter))] public ChatControlPayload? Payload { get; set; }
}
