/*
 * Binds the generic payload converter to chat payloads and their type enum.
 */
using Brask.Client.Model;

namespace Brask.ChatClient;

public sealed class ChatMessagePayloadConverter : MessagePayloadConverter<ChatMessagePayload, ChatMessagePayloadType>;
