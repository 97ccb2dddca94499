using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.SocketPush.Payloads;

/// <summary>An entry of the clan's feed is new, changed or withdrawn.</summary>
public sealed class PushGuildMessage() : SocketPushMessagePayload(SocketPushMessageType.GuildMessage)
{
    public GuildFeedItem? FeedItem { get; set; }

    /// <summary>False when the entry is withdrawn.</summary>
    public bool IsAdd { get; set; }

    public override void ProcessPush()
    {
        var clans = ServiceLocator.Require<GuildManager>();
        if (clans.CurrentGuild != null)
            Apply(clans);
        else
            clans.SyncGuild(_ => Apply(clans));
    }

    private void Apply(GuildManager clans)
    {
        if (FeedItem == null)
            return;
        if (IsAdd)
            clans.HandleGuildFeedItem(FeedItem);
        else
            clans.RemoveGuildFeedItem(FeedItem);
    }
}
