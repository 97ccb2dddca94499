using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class GuildFeedItemResponse : Response
{
    /// <summary>The request to join that was answered.</summary>
    public GuildFeedItem? Message { get; set; }
}
