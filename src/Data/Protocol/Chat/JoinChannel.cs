/*
 * Asks to join the named channel; the class name ends its path, "POST/user/JoinChannel".
 */
namespace Brask.ChatClient;

public sealed record JoinChannel(string ChannelId) : BaseUserRequest;
