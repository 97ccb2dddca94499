/*
 * Shared base for hero news: subclasses pass their type and inherit the member's id, the hero's
 * game data id and one common cell.
 */
namespace Brask.ChatClient;

/// <summary>News about one of a member's heroes.</summary>
public abstract class MercNewsPayload(ChatMessagePayloadType type) : ChatMessagePayload(type), IGuildFeedItem
{
    public string UserId { get; set; } = "";

    public string GameDataId { get; set; } = "";

    public override string GetCellPath() => "Sarvik/11.0_Clans/ClanFeed/ClanFeedFoundCell";
}
