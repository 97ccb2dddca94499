using Brask.ChatClient;
using Brask.Client.Model;

namespace Brask.Client;

/// <summary>The kept messages of each chat type, by message id.</summary>
public sealed class MessageMap : Dictionary<ChatType, Dictionary<string, BaseMessage>>
{
    /// <summary>Replaces a message with the same id.</summary>
    public void Store(ChatType type, ChatMessage message)
    {
        if (!TryGetValue(type, out var messages))
            this[type] = messages = [];
        messages[message.MessageId] = new(message);
    }
}
