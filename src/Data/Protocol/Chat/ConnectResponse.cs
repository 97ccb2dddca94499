/*
 * Brings a token and the last clan feed items, an empty list by default.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class ConnectResponse
{
    public string Token { get; set; } = "";

    public List<GuildFeedItem> LastMessages { get; set; } = [];
}
