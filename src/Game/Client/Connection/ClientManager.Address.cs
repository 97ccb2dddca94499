using System.Net;
using Brask.Pellam;
using Brask.Pellam.Services;
using Newtonsoft.Json;

namespace Brask.Client;

// Where the game server is.
public sealed partial class ClientManager
{
    /// <summary>The base address that the next client gets.</summary>
    private static string? URI = Servers.DEV_1;

    /// <summary>
    /// The content network's base address. The program sets it before the boot, to its own server or to the one that the player
    /// has joined.
    /// </summary>
    public static string ContentNetworkURI { get; set; } = Servers.LocalAddress;

    /// <summary>A proxy before the server wants a name and password, or better ones than it got.</summary>
    public static bool AsksForPassword { get; private set; }

    // Choices of the developer launcher.
    /// <summary>All HTTP requests go through the <see cref="DebugProxy"/>.</summary>
    public static bool EnableProxy { get; set; }

    public static bool InactiveEnvironment { get; set; }
    public static bool IsPointingToGreenEnv { get; set; }

    public static string GetURI() => URI ?? "";

    public static void SetURI(string? address) => URI = address;

    /// <summary>
    /// Nothing but the joined server is asked, whatever addresses it announces, and always by the name that the player typed:
    /// his friends may know it by another, such as that of a proxy.
    /// </summary>
    public static Uri MoveToJoinedServer(Uri announced)
    {
        var server = new Uri(ContentNetworkURI);
        return new UriBuilder(server.Scheme, server.Host, server.Port, announced.AbsolutePath, announced.Query).Uri;
    }

    /// <inheritdoc cref="MoveToJoinedServer(Uri)"/>
    /// <returns>Without a trailing slash; null if nothing was announced.</returns>
    public static string? MoveToJoinedServer(string? announced) =>
        Uri.TryCreate(announced, UriKind.Absolute, out var address) ? MoveToJoinedServer(address).AbsoluteUri.TrimEnd('/') : null;

    public static void ResetLocalAddress() => Servers.LOCAL = Servers.LocalAddress;

    /// <summary>Looks the game server's address up on the content network. After a failure it is empty: look it up again before a retry.</summary>
    public void GetServerURI(Action? callback)
    {
        string url = $"{ContentNetworkURI}/servers/{ServiceLocator.Require<IUserProvider>().Platform}/{AppVersion.APP_VERSION}.json";
        new Client().At(url).RawResponse().Get<BaseResponseWrapper>((_, response) =>
        {
            if (response?.httpResponse?.StatusCode != 200)
                LogManager.LogError("ERROR GETTING SERVER VERSION");
            AsksForPassword = response?.httpResponse?.StatusCode == (int)HttpStatusCode.Unauthorized;
            SetURI(MoveToJoinedServer(ReadAddress(response?.httpResponse)));
            callback?.Invoke();
        });
    }

    private static string? ReadAddress(HttpAnswer? answer)
    {
        try
        {
            var document = JsonConvert.DeserializeObject<Dictionary<string, string>>(answer?.Text ?? "");
            return (document ?? throw new JsonSerializationException("There is no document.")).GetValueOrDefault("server");
        }
        catch (JsonException failure)
        {
            LogManager.LogError("Error parsing server from path /platform/version.json -> " + failure.StackTrace);
            return null;
        }
    }
}
