/*
 * Asks to leave the named channel; renaming the class would change its path,
 * "POST/user/LeaveChannel".
 */
namespace Brask.ChatClient;

public sealed record LeaveChannel(string ChannelId) : BaseUserRequest;
