namespace Brask.Server;

/// <summary>Which player belongs to which game account at the publisher.</summary>
public static class PublisherLinks
{
    public static Player? FindPlayer(ServerCall call, string accountId) => call.FindPlayer(call.Store.Find<PublisherLink>(accountId)?.PlayerId);

    /// <returns>The real players who can be signed in to, the one played last first.</returns>
    public static List<Player> ListPlayers(ServerCall call) =>
        [.. call.Summaries().Select(summary => call.GetPlayer(summary.Id)).Where(player => player.User.Zorvex is { } account && FindPlayer(call, account.Id) == player).OrderByDescending(player => player.User.LastLogin)];

    /// <returns>The name as the player himself reads it.</returns>
    public static string GetNickname(Player player) => player.Call.Content.Say(player.User.Nickname ?? "", player.User.Language);

    /// <summary>For a device that has lost its own identity. It must never be offered to a request.</summary>
    public static void AddIdentity(ServerCall call, string accountId, string provider, string secret) =>
        new DeviceIdentity { Provider = provider, Secret = secret }.GetUser(call).GameAccountId = accountId;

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
