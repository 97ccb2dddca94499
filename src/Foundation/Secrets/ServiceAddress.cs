using System.Diagnostics.CodeAnalysis;

namespace Brask.Pellam;

/// <summary>Decides whether tokens may be sent to an address.</summary>
public static class ServiceAddress
{
    /// <summary>True for an absolute HTTPS address, and for plain HTTP on this machine.</summary>
    public static bool IsSafe([NotNullWhen(true)] string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || (uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback));
}
