namespace Brask.ChatClient;

/// <summary>Messages by full channel id, in the order in which they were added.</summary>
public sealed class ChatMessageMap : Dictionary<string, List<ChatMessage>>
{
    public void AddMessage(ChatMessage message)
    {
        TryAdd(message.ChannelId, []);
        this[message.ChannelId].Add(message);
    }

    public void AddMessages(List<ChatMessage> messages) => messages.ForEach(AddMessage);
}
