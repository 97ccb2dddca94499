using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.ChatClient;

/// <summary>What a chat message says.</summary>
public abstract class ChatMessagePayload(ChatMessagePayloadType type)
    : BasePayload<ChatMessagePayload, ChatMessagePayloadType>(type), ICellPath
{
    public virtual string GetCellPath() => "Sarvik/15.0_Chat/DebugChatCell";
}
