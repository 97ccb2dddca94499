/*
 * Answers the sign-in with a message and the prefix for channel ids.
 */
namespace Brask.ChatClient;

public sealed record AuthUserResponse(string ChannelPrefix, string Message);
