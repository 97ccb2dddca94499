namespace Brask.Server;

/// <summary>The publisher's accounts, as the device stand-in uses them: sessions, authentication tokens and transfers.</summary>
public sealed class PublisherAccountsFeature : ServerFeature
{
    private static readonly TimeSpan AuthnTokenLifetime = TimeSpan.FromMinutes(10);

    public override void MapRoutes(Routes routes)
    {
        routes.AddOpen("/zorv/sign-in", SignIn);
        routes.AddOpen("/zorv/renew", Renew);
        routes.AddOpen("/zorv/sign-out", (ServerCall call, string session) => call.Tokens.Revoke(session));
        routes.AddOpen("/zorv/account", FindAccount);
        routes.AddOpen("/zorv/authn-token", IssueAuthnToken);
        routes.AddOpen("/zorv/transfer", Transfer);
    }

    private static object SignIn(ServerCall call, [Body] DeviceIdentity identity)
    {
        var user = identity.GetUser(call);
        return new { session = PublisherSessions.Begin(call, user.GameAccountId), account = Describe(identity, user) };
    }

    /// <summary>Whoever knows the old secret may also have signed in with it, or have a token that would let him.</summary>
    private static void Renew(ServerCall call, [Body] DeviceIdentity identity, string next)
    {
        if (identity.Renew(call, next) is not { } user)
            return;
        call.Tokens.RevokeAll(user.GameAccountId);
        if (PublisherLinks.FindPlayer(call, user.GameAccountId) is { } player)
            Sessions.EndAll(call, player);
    }

    private static object FindAccount(ServerCall call, [Body] DeviceIdentity identity) => Describe(identity, identity.GetUser(call));

    // A token for any other app gets a purpose of its own, so the game's sign-in refuses it.
    private static object IssueAuthnToken(ServerCall call, string session, string targetAppId)
    {
        string purpose = targetAppId == PublisherApps.GameServer ? TokenPurpose.PublisherAuthn : TokenPurpose.OtherAuthn;
        return new { authn_token = call.Tokens.Issue(purpose, PublisherSessions.GetAccountId(call, session), AuthnTokenLifetime) };
    }

    /// <summary>
    /// Gives the target identity the session's account. The guest's identity keeps it too, until the device forgets that
    /// identity; so a lost answer locks nobody out.
    /// </summary>
    private static object Transfer(ServerCall call, string session, DeviceIdentity target, string targetGameAccountId)
    {
        string accountId = PublisherSessions.GetAccountId(call, session);
        var user = target.GetUser(call);
        if (user.GameAccountId != accountId)
        {
            // An account with a player would lose its only way in.
            Refusal.Unless(user.GameAccountId == targetGameAccountId && PublisherLinks.FindPlayer(call, targetGameAccountId) == null);
            user.GameAccountId = accountId;
        }
        return new { game_account_id = accountId };
    }

    private static object Describe(DeviceIdentity identity, PublisherUser user) => new
    {
        game_account_id = user.GameAccountId,
        user_id = user.Id,
        user_name = identity.Provider,
        login_name = $"{identity.Provider}-{user.Id}",
    };
}
