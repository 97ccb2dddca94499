using Brask.Server;

namespace Brask.Tests.Window;

/// <summary>The way from the hub into a battle, in the real window.</summary>
public sealed class CampaignStartTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("sarvik-data-");
    private readonly GameServer server;

    public CampaignStartTests() =>
        server = GameServer.Start(new() { DataFolder = Path.Combine(data.FullName, "server"), NewPlayers = PlayerPreset.AfterTutorial });

    public void Dispose()
    {
        server.Dispose();
        data.Delete(recursive: true);
    }

    [Fact]
    public void Double_clicks_on_the_way_from_the_hub_to_the_first_level_skip_no_screen()
    {
        using var game = new GameSession("--probe", "--data", data.FullName, "--connect", server.Address);
        game.Tap("ConsentCheckbox");
        game.Tap("ContinueButton");
        game.Tap("Guest");
        game.PassLoginPopups();
        game.StayGuest();

        game.DoubleClick("Campaign");
        game.DoubleClick("Chapter1");
        game.DoubleClick("The First Lamp");
        // The button that starts the battle comes up beneath the pointer.
        game.DoubleClick("Get ready");
        game.AwaitWindow("PartySelect");
        game.Tap("StartButton");
        // The level begins with a talk.
        game.Tap("Skip");
        game.AwaitMode("CombatMode", times: 1);
        game.Quit();
    }
}
