/*
 * Fixes the generic payload converter to push payloads and their message type.
 */
using Brask.Client.Model;

namespace Brask.Client.SocketPush;

public sealed class SocketPushMessageConverter : MessagePayloadConverter<SocketPushMessagePayload, SocketPushMessageType>;
