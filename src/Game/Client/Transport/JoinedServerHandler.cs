namespace Brask.Client;

/// <summary>
/// Fetches from the server on which the player is, and from nowhere else. What a server sends names many addresses, and might
/// name one in the player's home.
/// </summary>
internal sealed class JoinedServerHandler : DelegatingHandler
{
    private JoinedServerHandler() : base(HttpTransport.CreateHandler(new DebugProxy()))
    {
    }

    /// <summary>For clients that live as long as the program.</summary>
    public static HttpMessageHandler Shared { get; } = new JoinedServerHandler();

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        request.RequestUri = ClientManager.MoveToJoinedServer(request.RequestUri!);
        return base.SendAsync(request, cancel);
    }
}
