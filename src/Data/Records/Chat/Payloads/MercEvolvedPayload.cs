/*
 * Clan news of an evolved hero, adding the stars to what MercNewsPayload holds.
 */
namespace Brask.ChatClient;

public sealed class MercEvolvedPayload() : MercNewsPayload(ChatMessagePayloadType.MercEvolved)
{
    public int Stars { get; set; }
}
