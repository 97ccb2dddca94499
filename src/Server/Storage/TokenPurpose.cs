namespace Brask.Server;

/// <summary>What a token proves.</summary>
public static class TokenPurpose
{
    /// <summary>The token's subject is a player's id.</summary>
    public const string Session = "session";

    /// <summary>The token's subject is a player's id.</summary>
    public const string Guest = "guest";

    /// <summary>The token's subject is a player's id.</summary>
    public const string LinkCode = "link-code";

    /// <summary>The token's subject is a player's id.</summary>
    public const string Chat = "chat";

    /// <summary>Subject: the id of a game account at the publisher.</summary>
    public const string PublisherSession = "publisher-session";

    /// <inheritdoc cref="PublisherSession"/>
    public const string PublisherAuthn = "publisher-authn";

    /// <summary>For other apps than this game, whose sign-in refuses it.</summary>
    /// <inheritdoc cref="PublisherSession"/>
    public const string OtherAuthn = "publisher-authn-other";

    /// <summary>A new purpose belongs here too, or its tokens outlive a replaced identity.</summary>
    internal static readonly string[] All = [Session, Guest, LinkCode, Chat, PublisherSession, PublisherAuthn, OtherAuthn];
}
