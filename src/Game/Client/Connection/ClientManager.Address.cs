using System.Diagnostics.CodeAnalysis;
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

    /// <summary>Nothing else is asked, whatever address the server announces.</summary>
    public static bool IsOnJoinedServer([NotNullWhen(true)] Uri? address) =>
        address is { IsAbsoluteUri: true, Scheme: "http" or "https" } && ServiceAddress.GetServer(address) == ServiceAddress.GetServer(new(ContentNetworkURI));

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
            string? address = ReadAddress(response?.httpResponse);
            if (string.IsNullOrEmpty(address) || (Uri.TryCreate(address, UriKind.Absolute, out var announced) && IsOnJoinedServer(announced)))
                SetURI(address);
            else
                LogManager.LogError($"The server address '{address}' leads to another server and is ignored");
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
