using System.Collections.Concurrent;
using Brask.Client;
using Brask.Client.Model;
using Newtonsoft.Json;
using static Brask.Client.ClientManager;

namespace Brask.Sarvik.DevTools;

// The servers, and what each answers when it is asked for its version.
public sealed partial class SelectorMenu
{
    /// <summary>The values are stored.</summary>
    public enum SelectedServer
    {
        DEV_1 = 0,
        DEV_2 = 1,
        DEV_3 = 2,
        QA1A = 3,
        QA1B = 4,
        QA2A = 5,
        QA2B = 6,
        SUBMISSION = 7,
        STAGING = 8,
        PROD_GREEN = 9,
        GRN_INACTIVE = 10,
        PROD_BLUE = 11,
        BLUE_INACTIVE = 12,
        LOCAL = 13,
        Brask_DEV = 14,
    }

    private HttpClient HttpClient = null!;

    /// <summary>Requests end on worker threads, which touch nothing else of the menu.</summary>
    private ConcurrentDictionary<SelectedServer, ServerVersionInfo> ServerInfo { get; } = [];

    /// <returns>Empty until the server has been asked.</returns>
    public string GetServerURI(SelectedServer server) => ServerInfo.GetValueOrDefault(server)?.GameHostUrl ?? "";

    public string FormatServer(SelectedServer server, string separator) => ServerInfo.GetValueOrDefault(server) is { } info
        ? $"BR: {info.Branch}{separator}SI: {info.IncrementalVersion}{separator}GD: {info.GetGameDataVersion()}"
        : "";

    public bool ServerSupported(SelectedServer server) => ServerInfo.GetValueOrDefault(server)?.SupportsVersion(AppVersion.APP_VERSION) == true;

    public bool HasAnswered(SelectedServer server) => ServerInfo.GetValueOrDefault(server) is { IncrementalVersion: not "" };

    /// <summary>The live server that the two switches for the production environments select.</summary>
    public string GetProductionServerURI() => (IsPointingToGreenEnv, InactiveEnvironment) switch
    {
        (true, false) => Servers.PRODUCTION_GREEN,
        (true, true) => Servers.PRODUCTION_GREEN_INACTIVE,
        (false, false) => Servers.PRODUCTION_BLUE,
        (false, true) => Servers.PRODUCTION_BLUE_INACTIVE,
    };

    private Task InitServerInfo() => Task.WhenAll(
        GetServerInfo(SelectedServer.DEV_1, Servers.DEV_1),
        GetServerInfo(SelectedServer.DEV_2, Servers.DEV_2),
        GetServerInfo(SelectedServer.DEV_3, Servers.DEV_3),
        GetServerInfo(SelectedServer.QA1A, Servers.QA1A),
        GetServerInfo(SelectedServer.QA1B, Servers.QA1B),
        GetServerInfo(SelectedServer.QA2A, Servers.QA2A),
        GetServerInfo(SelectedServer.QA2B, Servers.QA2B),
        GetServerInfo(SelectedServer.SUBMISSION, Servers.SUBMISSION),
        GetServerInfo(SelectedServer.STAGING, Servers.STAGING),
        GetServerInfo(SelectedServer.BLUE_INACTIVE, Servers.PRODUCTION_BLUE_INACTIVE),
        GetServerInfo(SelectedServer.GRN_INACTIVE, Servers.PRODUCTION_GREEN_INACTIVE),
        GetServerInfo(SelectedServer.PROD_BLUE, Servers.PRODUCTION_BLUE),
        GetServerInfo(SelectedServer.PROD_GREEN, Servers.PRODUCTION_GREEN),
        GetServerInfo(SelectedServer.LOCAL, Servers.LOCAL),
        GetServerInfo(SelectedServer.Brask_DEV, Servers.Brask_DEV));

    private async Task GetServerInfo(SelectedServer server, string url)
    {
        var unanswered = new ServerVersionInfo { GameHostUrl = url };
        ServerInfo[server] = unanswered;
        try
        {
            string document = await HttpClient.GetStringAsync(url + "/version").ConfigureAwait(false);
            if (JsonConvert.DeserializeObject<ServerVersionInfo>(document) is not { } answer)
                return;
            // The answer can't send the game to another server.
            answer.GameHostUrl = url;
            // Dropped when the address was changed and asked again in the meantime.
            ServerInfo.TryUpdate(server, answer, unanswered);
        }
        catch (Exception)
        {
            // Whatever went wrong, the menu shows that this server hasn't answered.
        }
    }
}
