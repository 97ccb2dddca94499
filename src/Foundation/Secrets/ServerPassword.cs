using System.Net;

namespace Brask.Pellam;

/// <summary>The name and password for a proxy that lets only friends through to the server.</summary>
public static class ServerPassword
{
    private const string Scheme = "Basic";

    /// <summary>For every connection of the game. Nobody but the server's proxy gets the password.</summary>
    public static CredentialCache Credentials { get; } = [];

    /// <param name="login">NAME:PASSWORD, as it is or escaped as in an address. Anything else means that there is none.</param>
    public static void Set(string server, string login)
    {
        if (login.Split(':', 2) is not [var name, var password])
            return;
        var credential = new NetworkCredential(Uri.UnescapeDataString(name), Uri.UnescapeDataString(password));
        var address = new Uri(server);
        Credentials.Add(address, Scheme, credential);
        string socketScheme = address.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
        Credentials.Add(new UriBuilder(socketScheme, address.Host, address.Port).Uri, Scheme, credential);
    }
}
