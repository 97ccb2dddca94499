namespace Brask.Server;

/// <summary>Which player belongs to which game account at the publisher.</summary>
public static class PublisherLinks
{
    public static Player? FindPlayer(ServerCall call, string accountId) => call.FindPlayer(call.Store.Find<PublisherLink>(accountId)?.PlayerId);

    internal static Player CreatePlayer(ServerCall call, string accountId, PlayerPreset preset)
    {
        var player = PlayerFactory.Create(call, preset);
        Link(player, accountId);
        return player;
    }

    internal static void Link(Player player, string accountId)
    {
        player.Call.Store.Put(accountId, new PublisherLink(player.Id));
        player.User.Zorvex = new() { Id = accountId };
    }

    private sealed record PublisherLink(string PlayerId);
}
