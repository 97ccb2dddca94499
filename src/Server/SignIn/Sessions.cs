namespace Brask.Server;

/// <summary>Begins and checks the sessions of signed-in players.</summary>
internal static class Sessions
{
    public const string TokenHeader = "brask-token";

    /// <summary>Signs the player in: the answer gets a new session token and the player's records.</summary>
    public static UserLoginResponse Begin(ServerCall call, Player player, User? device)
    {
        using var scope = player.UseAsRecordOwner();
        if (device != null)
            TakeDevice(player.User, device);
        // The e-mail option starts as what the player chose on the consent screen.
        if (player.User.LastLogin == 0)
            player.Settings.Options.email = player.User.MarketingConsent;
        player.User.LastLogin = (int)call.NowSeconds;
        Attach(call, player);
        call.Transaction.Answer.SessionToken = call.Tokens.Issue(TokenPurpose.Session, player.Id);
        call.Transaction.Answer.Parts |= EnvelopeParts.User | EnvelopeParts.Stat;
        foreach (var feature in call.Features)
            feature.OnSignIn(player);
        return new() { DailyRewards = LoginRewardsFeature.FindClaimableDay(player) == null ? 0 : 1 };
    }

    /// <summary>No token of the player counts any longer, and whoever is connected as him is cut.</summary>
    public static void EndAll(ServerCall call, Player player)
    {
        call.Tokens.RevokeAll(player.Id);
        call.AfterCommit(() => call.Transaction.Dispatcher.Peers.Of(player.Id).ForEach(peer => peer.Cut()));
    }

    /// <exception cref="Refusal">The request has no valid session token.</exception>
    public static Player Authenticate(ServerCall call)
    {
        // Not one of the codes that restart the game: a background request may leave before the sign-in.
        if (call.Header(TokenHeader) is not { Length: > 0 } token)
            throw new Refusal("ID_ERROR_INVALID_SESSION", Refusal.NotSignedInCode);
        var player = call.FindPlayer(call.Tokens.FindSubject(TokenPurpose.Session, token))
            ?? throw new Refusal("ID_ERROR_INVALID_SESSION", ClientErrorCodes.TOKEN_EXPIRE_STATUS_CODE);
        Attach(call, player);
        return player;
    }

    /// <summary>Fatal, or the boot would wait for ever; never 420, which would sign in again without end.</summary>
    public static Refusal RefuseSignIn(int statusCode = Refusal.NotSignedInCode) => new("ID_ERROR_INVALID_SESSION", statusCode) { Fatal = true };

    private static void Attach(ServerCall call, Player player)
    {
        call.Transaction.Caller = player;
        call.Transaction.Request?.Peer?.PlayerId = player.Id;
    }

    private static void TakeDevice(User user, User device)
    {
        user.TimeZone = device.TimeZone;
        user.Platform = device.Platform;
        user.Language = device.Language;
        user.Country = device.Country;
        user.MarketingConsent = device.MarketingConsent;
    }
}
