/*
 * Plays as a guest through an HTTPS proxy and sends a chat message, to show that the game works
 * when its server is known only by the proxy's address. The server's fault rule serves as a
 * listener that reports when the message is being answered.
 */
using Brask.Server;

namespace Brask.Tests.Window;

public sealed class ProxyTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("sarvik-data-");
    private readonly string authority;
    private readonly HttpsProxy proxy;
    private readonly GameServer server;

    public ProxyTests()
    {
        authority = Path.Combine(data.FullName, "authority.pem");
        // The order resolves a circle: the server needs the proxy's address when it starts, and
        // the proxy needs the server's port, which exists only afterwards.
        proxy = new(authority);
        server = GameServer.Start(new() { PublicAddress = proxy.Address, NewPlayers = PlayerPreset.AfterTutorial });
        proxy.Target = server.Port;
    }

    public void Dispose()
    {
        server.Dispose();
        proxy.Dispose();
        data.Delete(recursive: true);
    }

    [Fact]
    public void On_a_server_behind_an_https_proxy_one_can_play_and_chat()
    {
        using var posted = new ManualResetEventSlim();
        // Returning null lets every call pass undisturbed. The rule only signals the event that
        // the test waits for below.
        server.Faults.Rule = (path, stage) =>
        {
            if (path.EndsWith("PostMessage") && stage == FaultStage.Answer)
                posted.Set();
            return null;
        };
        using var game = new GameSession(["--probe", "--data", data.FullName, "--connect", proxy.Address], authority);
        game.Tap("ConsentCheckbox");
        game.Tap("ContinueButton");
        game.Tap("Guest");
        game.PassLoginPopups();
        game.StayGuest();

        game.Tap("_Button");
        game.Tap("_MessageInput");
        game.Type("Good evening");
        game.Tap("Send");

        Assert.True(posted.Wait(TimeSpan.FromSeconds(30)));
        game.Quit();
    }
}
