using Brask.ChatClient;
using Brask.Client.Model;

namespace Brask.Client;

/// <summary>The kept messages of each chat type, by message id and in the order of their times.</summary>
public sealed class MessageMap : Dictionary<ChatType, Dictionary<string, BaseMessage>>
{
    /// <summary>Of each type. Nobody reads back further, and a server that sends without end would fill the memory.</summary>
    private const int MaxMessages = 5000;

    // Kept sorted, because the newest message of thousands must not cost a new sorting.
    private readonly Dictionary<ChatType, List<BaseMessage>> sortedMessages = [];

    /// <summary>Replaces a message with the same id. Of too many, the oldest one goes.</summary>
    public void Store(ChatType type, ChatMessage message)
    {
        if (!TryGetValue(type, out var messages))
            (this[type], sortedMessages[type]) = (messages = [], []);
        var sorted = sortedMessages[type];
        if (messages.TryGetValue(message.MessageId, out var replaced))
            sorted.Remove(replaced);
        var stored = messages[message.MessageId] = new(message);
        int place = sorted.Count;
        while (place > 0 && sorted[place - 1].Timestamp > stored.Timestamp)
            place--;
        sorted.Insert(place, stored);
        if (sorted.Count <= MaxMessages)
            return;
        messages.Remove(sorted[0].MessageId);
        sorted.RemoveAt(0);
    }

    /// <returns>Oldest first; null if the type has never had a message.</returns>
    public IReadOnlyList<BaseMessage>? FindSorted(ChatType type) => sortedMessages.GetValueOrDefault(type);

    public void Clear(ChatType type)
    {
        this.GetValueOrDefault(type)?.Clear();
        sortedMessages.GetValueOrDefault(type)?.Clear();
    }
}
