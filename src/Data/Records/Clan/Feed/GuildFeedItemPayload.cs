using Brask.Sarvik.UI;

namespace Brask.Client.Model;

/// <summary>What a message of the clan's feed says.</summary>
public abstract class GuildFeedItemPayload(GuildFeedItemPayloadType type)
    : BasePayload<GuildFeedItemPayload, GuildFeedItemPayloadType>(type), ICellPath
{
    public virtual string GetCellPath() => "Sarvik/15.0_Chat/DebugChatCell";
}
