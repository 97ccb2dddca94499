namespace Brask.Server;

/// <summary>Sessions at the publisher. They have nothing to do with those at the game server.</summary>
internal static class PublisherSessions
{
    /// <summary>The SDK's error code for a missing session.</summary>
    private const int InvalidSessionCode = 100201;

    public static string Begin(ServerCall call, string accountId) => call.Tokens.Issue(TokenPurpose.PublisherSession, accountId);

    /// <exception cref="Refusal">The session is unknown or has ended.</exception>
    public static string GetAccountId(ServerCall call, string session) =>
        call.Tokens.FindSubject(TokenPurpose.PublisherSession, session) ?? throw new Refusal("ID_ERROR_INVALID_SESSION", InvalidSessionCode);
}
