namespace Brask.Client;

/// <summary>
/// Fetches from the server on which the player is, and from nowhere else. What a server sends names many addresses, and might
/// name one in the player's home.
/// </summary>
internal sealed class JoinedServerHandler : DelegatingHandler
{
    private JoinedServerHandler() : base(HttpTransport.CreateHandler())
    {
    }

    /// <summary>For clients that live as long as the program.</summary>
    public static HttpMessageHandler Shared { get; } = new JoinedServerHandler();

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        ClientManager.IsOnJoinedServer(request.RequestUri)
            ? base.SendAsync(request, cancel)
            : throw new HttpRequestException($"'{request.RequestUri}' is on another server than the game, and is not asked");
}
