using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A cell that shows one message of the chat or of the clan's feed.</summary>
public interface IChatCell
{
    BaseMessage? ChatMessage { get; }

    /// <summary>In the world.</summary>
    Vector3 Position { get; }

    /// <param name="chatType">The room in which the message is shown.</param>
    /// <param name="onClick">Called with this cell when its sender is tapped.</param>
    void Init(BaseMessage chatMessage, ChatType chatType, Action<IChatCell>? onClick);
}
