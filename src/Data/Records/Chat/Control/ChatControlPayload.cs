/*
 * Base of the chat server's instructions; each subclass passes its type to the constructor, and
 * RegisterTypes maps that type to the class.
 */
using Brask.Client.Model;

namespace Brask.ChatClient;

public abstract class ChatControlPayload(ChatControlType type) : BasePayload<ChatControlPayload, ChatControlType>(type)
{
    public static void RegisterTypes()
    {
        Register<UnknownControlPayload>(ChatControlType.Unknown);
        Register<LeaveControlPayload>(ChatControlType.LeaveChannel);
    }
}
