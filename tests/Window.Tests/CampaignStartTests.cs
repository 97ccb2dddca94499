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
    public void The_first_level_is_reached_from_the_hub()
    {
        using var game = new GameSession("--probe", "--data", data.FullName, "--connect", server.Address);
        game.Tap("ConsentCheckbox");
        game.Tap("ContinueButton");
        game.Tap("Guest");
        game.PassLoginPopups();

        game.Tap("Campaign");
        game.Tap("Chapter1");
        game.Tap("The First Lamp");
        game.Tap("Next");
        game.AwaitWindow("PartySelect");
        game.Tap("StartButton");
        // The level begins with a talk.
        game.Tap("Skip");
        game.AwaitMode("CombatMode", times: 1);
        game.Quit();
    }
}
