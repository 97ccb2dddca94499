namespace Brask.Server;

/// <summary>What a token proves. Features may use purposes of their own.</summary>
public static class TokenPurpose
{
    /// <summary>The token's subject is a player's id.</summary>
    public const string Session = "session";

    /// <summary>The token's subject is a player's id.</summary>
    public const string Guest = "guest";

    /// <summary>The token's subject is a player's id.</summary>
    public const string LinkCode = "link-code";

    /// <summary>Subject: the id of a game account at the publisher.</summary>
    public const string PublisherAuthn = "publisher-authn";
}
