/*
 * The control payload registered for the Unknown type, with no data of its own.
 */
namespace Brask.ChatClient;

public sealed class UnknownControlPayload() : ChatControlPayload(ChatControlType.Unknown);
