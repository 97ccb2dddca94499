/*
 * Clan news of an awakened hero, told entirely by the fields inherited from MercNewsPayload.
 */
namespace Brask.ChatClient;

public sealed class MercAwakenedPayload() : MercNewsPayload(ChatMessagePayloadType.MercAwakened);
