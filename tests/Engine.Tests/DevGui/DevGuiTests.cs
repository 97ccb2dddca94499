/*
 * Runs DevGui the way a developer screen does: the nested Screen component calls its Draw delegate
 * in its frame, and DevGui makes, keeps and removes real controls to match the calls. A test sets
 * Draw, lets frames pass, feeds input and looks at what the calls returned. DevGui places count
 * from the upper left corner, InputFeed from the lower left, hence the 720 - y.
 */
using System.Numerics;

namespace Engine.Tests.DevScreens;

public sealed class DevGuiTests : HeadlessTest
{
    private readonly Screen screen = new SceneObject("screen").Add<Screen>();

    public DevGuiTests()
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        Font.Default = Engine.Assets.Load<Font>("fonts/medium");
    }

    [Fact]
    public void Buttons_return_their_clicks_and_fields_keep_what_was_typed()
    {
        string name = "Runa";
        int sent = 0, held = 0;
        screen.Draw = () =>
        {
            DevGui.Area(new(100, 50), new(400, 300));
            DevGui.Row();
            if (DevGui.Button("Send", new(100, 40)))
                sent++;
            if (DevGui.RepeatButton("More", new(100, 40)))
                held++;
            // Closes the row, so the field goes below the two buttons; the second End closes the
            // area.
            DevGui.End();
            name = DevGui.Field(name, new(200, 40));
            DevGui.End();
        };
        Frames(2);
        Tap(new(150, 70));
        Assert.Equal((1, 0), (sent, held));
        InputFeed.Move(new(250, 720 - 70));
        InputFeed.Press();
        Frames(5);
        InputFeed.Release();
        Frames(3);
        // RepeatButton is true in each frame it is held, about five here; a frame may be gained or
        // lost at the ends.
        Assert.InRange(held, 4, 6);

        Tap(new(250, 115));
        InputFeed.Type(" of the lake");
        Frames(2);
        Assert.Equal("Runa of the lake", name);
        // The field was just typed into, but a new value from the caller must win over its own
        // text.
        name = "Eskil";
        Frames(2);
        Assert.Equal("Eskil", name);
    }

    [Fact]
    public void Controls_that_are_no_longer_drawn_disappear()
    {
        bool isLong = true;
        screen.Draw = () =>
        {
            DevGui.Label("always");
            if (isLong)
                DevGui.Label("sometimes");
            DevGui.Line(Vector3.Zero, Vector3.One);
        };
        Frames(2);
        Assert.Equal(["always", "sometimes"], Texts());
        isLong = false;
        Frames(2);
        Assert.Equal(["always"], Texts());
        // A disabled screen draws nothing, so the objects that hold the controls and the lines
        // must go as well.
        screen.Enabled = false;
        Frames(2);
        Assert.Null(Scenes.Find("Developer screens"));
        Assert.Null(Scenes.Find("Developer lines"));
    }

    [Fact]
    public void A_long_list_scrolls_and_its_caller_may_scroll_it_too()
    {
        var scrolled = Vector2.Zero;
        screen.Draw = () =>
        {
            // The offset goes in and comes back with each call, so a value set by the caller must
            // outlast where the wheel had led.
            scrolled = DevGui.Scroll(scrolled, new(200, 100));
            for (int i = 0; i < 50; i++)
                DevGui.Label("line");
            DevGui.End();
        };
        Frames(3);
        InputFeed.Move(new(50, 720 - 50));
        InputFeed.Scroll(new(0, -1));
        Frames(60);
        Assert.InRange(scrolled.Y, 80, 100);
        scrolled = new(0, 200);
        Frames(3);
        Assert.Equal(200, scrolled.Y, 1f);
    }

    [Fact]
    public void An_unchanged_screen_allocates_nothing()
    {
        screen.Draw = () =>
        {
            DevGui.Area(default, new(400, 300));
            for (int i = 0; i < 20; i++)
                DevGui.Button("the same");
            DevGui.End();
        };
        // The first frames may allocate while the controls are built; only the next hundred are
        // counted, on this thread.
        Frames(30);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Reads the labels exactly two levels below the canvas, in child order; children without one
    /// drop out.
    /// </summary>
    private static string[] Texts() => [.. Scenes.Find("Developer screens")!.GetInChildren<Canvas>()!.Object.Children
        .SelectMany(child => child.Children).Select(child => child.Get<Label>()?.Text).OfType<string>()];

    private void Tap(Vector2 fromUpperLeft)
    {
        InputFeed.Click(fromUpperLeft with { Y = 720 - fromUpperLeft.Y });
        Frames(4);
    }

    private void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            Host.Frame();
    }

    private sealed class Screen : Component
    {
        public Action? Draw;

        protected override void OnFrame() => Draw?.Invoke();
    }
}
