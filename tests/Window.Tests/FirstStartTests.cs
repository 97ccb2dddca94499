/*
 * Plays two starts of the game against one data folder and checks that a new player gets through
 * two failures and that a setting survives. The test first cuts a download, then replaces the
 * server while the game is running, and each time goes on through the alert's button. The second
 * start must reach the hub without the consent and guest steps, and its posted options are caught
 * by a replaced route.
 */
using Brask.Server;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.Window;

/// <summary>A new player's first two starts, in the real window, on a server that the test can break.</summary>
public sealed class FirstStartTests : IDisposable
{
    private const string Continue = "Continue";
    private const string Alert = "GlobalPopupHorizontal";

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("sarvik-data-");
    /// <summary>
    /// Not readonly, since the test puts a second server in its place. Dispose then ends whichever
    /// is current.
    /// </summary>
    private GameServer server;

    public FirstStartTests() => server = StartServer(port: 0);

    public void Dispose()
    {
        server.Dispose();
        data.Delete(recursive: true);
    }

    [Fact]
    public void The_hub_is_reached_despite_a_cut_download_and_a_killed_server_and_the_second_start_asks_nothing_and_keeps_a_setting()
    {
        server.Faults.Rule = (path, _) => path.EndsWith("ui_bundle.zip") ? Fault.Cut : null;
        using (var game = StartGame())
        {
            game.Tap("ConsentCheckbox");
            game.Tap("ContinueButton");
            game.Tap("Guest");
            game.AwaitWindow(Alert);
            server.Faults.Rule = null;
            game.Tap(Continue);
            game.PassLoginPopups();

            // Read before the server goes: the game keeps the address it was started with, so the
            // successor must listen on the same port.
            int port = server.Port;
            server.Dispose();
            game.AwaitWindow(Alert);
            server = StartServer(port);
            game.Tap(Continue);
            // Reports are counted from the game's start, so the entry before the server's end is
            // number one.
            game.AwaitMode("HubMode", times: 2);
            game.PassLoginPopups();
            game.StayGuest();

            // The window closes over the open settings.
            game.Tap("BtnSettings");
            game.Tap("MusicSlider");
            game.Quit();
        }

        JObject? saved = null;
        using (server.Routes.Replace("/settings/options", void (PlayerCall _, [Body] JObject body) => saved = body))
        using (var game = StartGame())
        {
            game.PassLoginPopups();
            game.Quit();
        }
        // If the second start posted no options, saved is still null and this line throws.
        Assert.Equal(0.5f, (float)saved!["options"]!["music"]!, 0.05f);
    }

    private GameSession StartGame() => new("--probe", "--data", data.FullName, "--connect", server.Address);

    /// <summary>
    /// The same folder each time, so a restarted server finds its predecessor's data.
    /// </summary>
    private GameServer StartServer(int port) =>
        GameServer.Start(new() { Port = port, DataFolder = Path.Combine(data.FullName, "server"), NewPlayers = PlayerPreset.AfterTutorial });
}
