/*
 * Asks for a global channel without naming one, so it has no members to send.
 */
namespace Brask.ChatClient;

public sealed record JoinRandomGlobalChannel : BaseUserRequest;
