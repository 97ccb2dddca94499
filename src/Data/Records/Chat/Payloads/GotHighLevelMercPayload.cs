/*
 * Clan news of a hero with its stars; member, hero and cell come from MercNewsPayload.
 */
namespace Brask.ChatClient;

public sealed class GotHighLevelMercPayload() : MercNewsPayload(ChatMessagePayloadType.GotHighLevelMerc)
{
    public int Stars { get; set; }
}
