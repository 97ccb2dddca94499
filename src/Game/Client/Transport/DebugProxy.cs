using System.Net;

namespace Brask.Client;

/// <summary>A proxy on this machine in which a developer reads the game's requests. The developer launcher switches it on.</summary>
internal sealed class DebugProxy : IWebProxy
{
    private static readonly Uri address = new("http://127.0.0.1:9000");

    public ICredentials? Credentials { get; set; }

    public Uri? GetProxy(Uri destination) => ClientManager.EnableProxy ? address : null;

    public bool IsBypassed(Uri host) => !ClientManager.EnableProxy;
}
