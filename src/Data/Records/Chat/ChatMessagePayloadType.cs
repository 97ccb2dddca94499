/*
 * Tells chat payloads apart; ChatMessagePayload.RegisterTypes maps each value to a class, so the
 * two must change together.
 */
namespace Brask.ChatClient;

public enum ChatMessagePayloadType
{
    LocalJoin = -1,
    Unknown = 0,
    Text = 1,
    GuildFeed = 2,
    PlayerLevelUp = 3,
    GotHighLevelMerc = 4,
    MercAwakened = 5,
    MercEvolved = 6,
    ServerText = 7,
    MembershipChanged = 100,
    RankChanged = 101,
    UserKicked = 102,
}
