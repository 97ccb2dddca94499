/*
 * Sends the token that signs the user in, under the path "POST/user/AuthUser".
 */
namespace Brask.ChatClient;

public sealed record AuthUser(string Token) : BaseUserRequest;
