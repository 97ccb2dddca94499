/*
 * The chat payload registered for the Unknown type, shown in the base class's default cell.
 */
namespace Brask.ChatClient;

public sealed class UnknownPayload() : ChatMessagePayload(ChatMessagePayloadType.Unknown);
