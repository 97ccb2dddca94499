namespace Brask.Server;

/// <summary>Brings a player to another device with a code, and tells which publisher accounts have a player.</summary>
public sealed class AccountLinksFeature : ServerFeature
{
    private const int CodeLength = 12;

    private static readonly TimeSpan codeLifetime = TimeSpan.FromMinutes(10);

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user/getLinkAccountCode", IssueCode, storeAnswer: false);
        routes.Add("/user/consumeLinkAccountCode", UseCode);
        routes.Add("/user/zorvAccountExists", (PlayerCall call, string accountId) => PublisherLinks.FindPlayer(call, accountId) != null);

        // The game links providers through the publisher. Their own proofs can't be checked here.
        foreach (string path in (string[])["/user/connect/facebook", "/user/link/google", "/user/link/gamecenter"])
            routes.Add(path, RefuseProvider);
    }

    private static GetLinkAccountResponse IssueCode(PlayerCall call)
    {
        call.Tokens.RevokeAll(TokenPurpose.LinkCode, call.Player.Id);
        return new() { accessCode = call.Tokens.Issue(TokenPurpose.LinkCode, call.Player.Id, codeLifetime, CodeLength), expiresIn = (int)codeLifetime.TotalSeconds };
    }

    /// <summary>From its next sign-in on, the caller's publisher account plays the code's player.</summary>
    private static bool UseCode(PlayerCall call, string accessCode)
    {
        string code = accessCode.Trim().ToUpperInvariant();
        var owner = call.FindPlayer(call.Tokens.FindSubject(TokenPurpose.LinkCode, code));
        if (owner == null || owner == call.Player || call.Player.User.Zorvex is not { } account)
            return false;
        call.Tokens.Revoke(code);
        PublisherLinks.Link(owner, account.Id);
        return true;
    }

    private static void RefuseProvider(PlayerCall call) => throw Refusal.NotAllowed();
}
