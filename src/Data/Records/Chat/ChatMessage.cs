using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.ChatClient;

/// <summary>A message of a chat channel.</summary>
public sealed class ChatMessage
{
    public ChatMessage()
    {
    }

    /// <summary>A new message at the current server time.</summary>
    public ChatMessage(string channelId, string from, ChatMessagePayload payload)
    {
        ChannelId = channelId;
        From = from;
        Payload = payload;
        Timestamp = DateTime.UnixEpoch.AddSeconds(RecordContext.Current.Now);
        MessageId = Guid.NewGuid().ToString();
    }

    public string ChannelId { get; set; } = "";

    [JsonConverter(typeof(MillisecondEpochConverter))] public DateTime Timestamp { get; set; }

    /// <summary>The user who sent it.</summary>
    public string From { get; set; } = "";

    [JsonConverter(typeof(ChatMessagePayloadConverter))] public ChatMessagePayload? Payload { get; set; }

    public string MessageId { get; set; } = "";
}
