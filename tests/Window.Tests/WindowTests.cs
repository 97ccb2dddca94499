using System.Drawing;

namespace Brask.Tests.Window;

/// <summary>The real program, seen and played as a person would.</summary>
public sealed class WindowTests : IDisposable
{
    private static readonly Rectangle next = new(936, 600, 312, 88);
    private static readonly Rectangle party = new(414, 310, 412, 280);
    private static readonly Rectangle helpers = new(830, 310, 412, 280);
    private static readonly Rectangle popup = new(320, 100, 640, 560);
    private static readonly Rectangle heroes = new(340, 246, 600, 310);

    private readonly GameSession game = new("--echo");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Buttons_light_up_and_give_way()
    {
        Open();
        game.MoveTo(1090, 640);
        game.Expect("next-hovered", next);
        game.Press(1090, 640);
        game.Expect("next-pressed", next);
        Rest();
        game.Release();
        game.Expect("next", next);
    }

    [Fact]
    public void Cards_scroll_and_are_chosen()
    {
        Open();
        game.ScrollTo("helpers-scrolled", helpers);
        game.Click(1030, 450);
        game.Expect("helper-chosen", helpers);
    }

    [Fact]
    public void The_popup_takes_a_name_and_heroes_until_Escape_closes_it()
    {
        Open();
        game.Click(540, 645);
        game.Expect("party-opened", popup);
        game.Click(600, 210);
        game.Type("Lamp <b>");
        game.Strike("Return");
        game.ScrollTo("party-scrolled", heroes);
        game.Click(640, 390);
        game.Expect("party-changed", popup);
        game.Strike("Escape");
        game.Expect("party", party);
        game.Strike("Escape");
        game.ExpectEnd();
    }

    [Fact]
    public void A_resized_window_is_sharp()
    {
        Open();
        game.ResizeWindow(1920, 1080);
        game.Expect("larger", new(560, 0, 720, 440));
    }

    private void Open()
    {
        game.AwaitStart();
        Rest();
        game.Expect("opened", new(0, 0, 1280, 720));
    }

    /// <summary>Where nothing answers to the mouse.</summary>
    private void Rest() => game.MoveTo(640, 710);
}
