using System.Drawing;
using Brask.Server;

namespace Brask.Tests.Window;

/// <summary>The real program, seen and played as a person would.</summary>
public sealed class WindowTests : IDisposable
{
    private static readonly Rectangle list = new(130, 100, 1080, 580);

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("sarvik-data-");
    private readonly GameServer server;
    private readonly GameSession game;

    public WindowTests()
    {
        server = GameServer.Start(new() { DataFolder = Path.Combine(data.FullName, "server"), NewPlayers = PlayerPreset.Veteran });
        game = new("--probe", "--data", data.FullName, "--connect", server.Address);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
        data.Delete(recursive: true);
    }

    [Fact]
    public void Buttons_lists_and_fields_look_as_they_should_also_in_a_larger_window()
    {
        game.Tap("ConsentCheckbox");
        var button = game.Find("ContinueButton");
        Rectangle around = new(button.X - 160, button.Y - 45, 320, 90);
        game.MoveTo(button);
        game.Expect("button-hovered", around);
        game.Press(button);
        game.Expect("button-pressed", around);
        game.Release();
        game.Tap("Guest");
        game.PassLoginPopups();

        game.Tap("Heroes");
        game.AwaitWindow("1.3_Enlisted");
        // Free beds: they look the same however strong the heroes are.
        game.ScrollTo("heroes-scrolled", list);
        game.Tap("Sort");
        game.Tap("SearchInputField");
        game.Type("Runa <b>");
        // Searches at once. The word is still there when the player comes back.
        game.Strike("Return");
        game.Tap("Sort");
        game.Expect("search", list);
        game.ResizeWindow(1920, 1080);
        game.Expect("larger", new(200, 150, 1080, 570));
        game.Strike("Escape");
        game.Find("CodexTab");
        game.Quit();
    }
}
