/*
 * Sends a message to the named channel under the path "POST/user/PostMessage".
 */
namespace Brask.ChatClient;

public sealed record PostMessage(string ChannelId, string Message) : BaseUserRequest;
