/*
 * Binds the generic payload converter to control payloads, for ChatControlMessage.Payload.
 */
using Brask.Client.Model;

namespace Brask.ChatClient;

public sealed class ChatControlMessageConverter : MessagePayloadConverter<ChatControlPayload, ChatControlType>;
