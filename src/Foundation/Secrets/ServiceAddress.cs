using System.Diagnostics.CodeAnalysis;

namespace Brask.Pellam;

/// <summary>Decides whether tokens may be sent to an address, and which server it belongs to.</summary>
public static class ServiceAddress
{
    /// <summary>True for an absolute HTTPS address, and for plain HTTP on this machine.</summary>
    public static bool IsSafe([NotNullWhen(true)] string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));

    /// <returns>Scheme, host and port, without a trailing slash: the same text for every way to write them.</returns>
    public static string GetServer(Uri address)
    {
        string host = address is { Scheme: "http", Host: "localhost" } ? "127.0.0.1" : address.IdnHost.TrimEnd('.');
        return new UriBuilder(address.Scheme, host, address.IsDefaultPort ? -1 : address.Port).Uri.GetLeftPart(UriPartial.Authority);
    }
}
