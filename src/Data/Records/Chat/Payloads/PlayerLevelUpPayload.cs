/*
 * Clan feed news of the level that a member has reached, shown in a cell that no other payload
 * here uses.
 */
namespace Brask.ChatClient;

public sealed class PlayerLevelUpPayload() : ChatMessagePayload(ChatMessagePayloadType.PlayerLevelUp), IGuildFeedItem
{
    public string UserId { get; set; } = "";

    public int PlayerLevel { get; set; }

    public override string GetCellPath() => "Sarvik/11.0_Clans/ClanFeed/ClanFeedLevelUp";
}
