namespace Brask.Client;

/// <summary>The credentials for the chat server.</summary>
public sealed class MessagingTokenResponse
{
    /// <summary>The token is valid for one authentication.</summary>
    public string Token { get; set; } = "";

    public string Host { get; set; } = "";

    public string Namespace { get; set; } = "";

    public string ChannelPrefix { get; set; } = "";
}
