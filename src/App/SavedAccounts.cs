/*
 * Lists players and links identities by running PublisherLinks operations through the server's
 * Run, which hands each one its call.
 */
using Brask.Client.Model;
using Brask.Server;
using ZorvSDK.StandIn;

namespace Brask.Sarvik.App;

/// <summary>The players of the server that runs inside the game.</summary>
public sealed class SavedAccounts(GameServer server) : ISavedAccounts
{
    /// <summary>
    /// Relies on each listed player having a Zorvex entry, whose Id is what AddIdentity later
    /// passes back.
    /// </summary>
    public IReadOnlyList<SavedAccount> List() => server.Run(call => PublisherLinks.ListPlayers(call)
        .ConvertAll(player => new SavedAccount(player.User.Zorvex!.Id, User.GetDisplayName(PublisherLinks.GetNickname(player)) ?? "", player.Stat.Level)));

    public void AddIdentity(SavedAccount account, string provider, string secret) =>
        server.Run(call => PublisherLinks.AddIdentity(call, account.Id, provider, secret));
}
