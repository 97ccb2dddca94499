/*
 * Base of the chat payloads. Each subclass passes its fixed type to the constructor, and
 * RegisterTypes ties every type value to the class that represents it. The UI asks a payload for
 * its cell through GetCellPath, which subclasses override where the default doesn't fit.
 */
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.ChatClient;

/// <summary>What a chat message says.</summary>
public abstract class ChatMessagePayload(ChatMessagePayloadType type)
    : BasePayload<ChatMessagePayload, ChatMessagePayloadType>(type), ICellPath
{
    /// <summary>
    /// Also the cell for player text, server text and promotions, so changing the path changes how
    /// all of these look.
    /// </summary>
    protected const string JoinCell = "Sarvik/11.0_Clans/ClanFeed/ClanFeedJoinCell";
    /// <summary>
    /// Shared by kicks, departures and demotions.
    /// </summary>
    protected const string KickedLeftCell = "Sarvik/11.0_Clans/ClanFeed/ClanFeedKickedLeftCell";

    /// <summary>
    /// A new type value needs its own class and an entry here.
    /// </summary>
    public static void RegisterTypes()
    {
        Register<UnknownPayload>(ChatMessagePayloadType.Unknown);
        Register<TextPayload>(ChatMessagePayloadType.Text);
        Register<ServerTextPayload>(ChatMessagePayloadType.ServerText);
        Register<LocalJoinPayload>(ChatMessagePayloadType.LocalJoin);
        Register<GuildFeedPayload>(ChatMessagePayloadType.GuildFeed);
        Register<PlayerLevelUpPayload>(ChatMessagePayloadType.PlayerLevelUp);
        Register<GotHighLevelMercPayload>(ChatMessagePayloadType.GotHighLevelMerc);
        Register<MercAwakenedPayload>(ChatMessagePayloadType.MercAwakened);
        Register<MercEvolvedPayload>(ChatMessagePayloadType.MercEvolved);
        Register<KickPayload>(ChatMessagePayloadType.UserKicked);
        Register<MembershipPayload>(ChatMessagePayloadType.MembershipChanged);
        Register<RankChangedPayload>(ChatMessagePayloadType.RankChanged);
    }

    /// <summary>
    /// Reached by payloads without an override, such as GuildFeedPayload and UnknownPayload.
    /// </summary>
    public virtual string GetCellPath() => "Sarvik/15.0_Chat/DebugChatCell";
}
