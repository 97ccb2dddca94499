/*
 * Checks which objects get pointer events, in which order, and when a click is withheld because
 * what lies under the pointer is too new. Plate builds hit areas with a recorder or a button on
 * them, the stage moves and presses the pointer, and PointerRecorder.TakeEvents returns what was
 * heard since the last call. That list is static, so the constructor clears it, and a test has to
 * take events it doesn't care about before it goes on.
 */
namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly Stage stage = new();

    public PointerTests() => PointerRecorder.Events.Clear();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Up_follows_down_and_a_click_needs_both_on_the_same_handler()
    {
        var plate = Plate<PointerRecorder>("Plate", 0, 0, 100, 100);
        Plate<HitArea>("Icon", 40, 40, 20, 20, plate);
        Plate<PointerRecorder>("Other", 200, 0, 100, 100);

        stage.Drag((50, 50), (10, 10));
        // The press lands on the icon, which handles nothing, and so goes to the plate as its
        // parent. Released on the bare plate, it has the same handler and counts as a click.
        Assert.Equal("Plate enter, Plate down, Plate up, Plate click", PointerRecorder.TakeEvents());

        stage.Drag((10, 10), (250, 50));
        // The up goes to the object that was pressed, and Other hears just the enter. Plate isn't
        // entered again, as the pointer still rested on it.
        Assert.Equal("Plate down, Plate exit, Other enter, Plate up", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void A_click_reaches_what_was_drawn_whatever_changes_in_the_same_frame()
    {
        var plate = Plate<PointerRecorder>("Plate", 0, 0, 100, 100);
        stage.Move(50, 50);
        // As a list does while an answer fills it anew.
        App.Post(() => plate.Position = new(500, 0));
        stage.Press();
        // Puts the plate back under the pointer, so that the release meets the same case as the
        // press: the plate is there when the button goes up and leaves in the same frame.
        plate.Position = new(0, 0);
        App.Post(() => plate.Position = new(500, 0));
        stage.Release();
        Assert.Equal("Plate enter, Plate down, Plate up, Plate click", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void Enter_and_exit_reach_all_parents()
    {
        var outer = Plate<PointerRecorder>("Outer", 0, 0, 200, 200);
        var left = Plate<PointerRecorder>("Left", 0, 0, 50, 50, outer);
        Plate<PointerRecorder>("Right", 100, 0, 50, 50, outer);

        stage.Move(10, 10);
        // Enters go from the outermost object inwards and exits the other way. The parent shared
        // by Left and Right hears nothing of the move between them.
        Assert.Equal("Outer enter, Left enter", PointerRecorder.TakeEvents());
        stage.Move(110, 10);
        Assert.Equal("Left exit, Right enter", PointerRecorder.TakeEvents());
        stage.Move(500, 10);
        Assert.Equal("Right exit, Outer exit", PointerRecorder.TakeEvents());
        // What goes away under a resting pointer is left too.
        stage.Move(10, 10);
        PointerRecorder.TakeEvents();
        left.Object.Active = false;
        stage.Frame();
        // Left is switched off and gets no event, not even an exit, and Outer is still under the
        // pointer.
        Assert.Equal("", PointerRecorder.TakeEvents());
        outer.Position = new(0, 300);
        stage.Frame();
        Assert.Equal("Outer exit", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void The_second_half_of_a_double_click_presses_nothing_new()
    {
        Assert.Equal("First click", ClickOn("First", x: 50));
        // The first half has opened something that lies over it.
        Assert.Equal("", ClickOn("Second", x: 50));
        // Two clicks in a second are still one series.
        stage.Frame(30);
        Assert.Equal("", ClickOn("Second", x: 50));
        stage.Frame(45);
        // This click at last finds a button that has been in sight long enough after the series of
        // clicks.
        Assert.Equal("Second click", ClickOn("Second", x: 50));

        // It now does something else.
        Pointer.TargetsChanged(stage.Canvas.Object);
        // The same button took a click just before; the announced change makes it count as new
        // again.
        Assert.Equal("", ClickOn("Second", x: 50));

        // Whoever moves to it means it.
        Assert.Equal("Third click", ClickOn("Third", x: 80));

        // Whoever keeps clicking gets through once he has had the time to see what he clicks.
        double start = Clock.RealNow;
        while (ClickOn("Fourth", x: 80) == "") ;
        // Time moves on through the frames that ClickOn runs, so the loop ends when the first
        // click gets through, about 2 seconds after Fourth appeared.
        Assert.Equal(2, Clock.RealNow - start, tolerance: 0.1);
    }

    [Fact]
    public void Who_presses_again_because_he_has_to_wait_presses_nothing_new()
    {
        Assert.Equal("First click", ClickOn("First", x: 50));
        double start = Clock.RealNow;
        Plate<Button>("Second", 0, 0, 100, 100).Object.Add<ClickRecorder>();
        stage.Frame(60);
        // Time spent waiting doesn't count as time to look at the new button. 85 frames have gone
        // by at the next click, but just 25 since the wait ended, so it is refused.
        Pointer.Waited(start);
        stage.Frame(25);
        Assert.Equal("", ClickOn("Second", x: 50));
        stage.Frame(45);
        Assert.Equal("Second click", ClickOn("Second", x: 50));
    }

    [Theory]
    [InlineData("by itself")]
    [InlineData("by a click")]
    [InlineData("by a key")]
    public void What_lies_beneath_a_control_that_goes_by_itself_is_not_pressed_at_once(string goes)
    {
        Plate<ClickRecorder>("Below", 100, 0, 100, 100);
        var page = Plate<Button>("Page", 0, 0, 200, 100).Object;
        stage.Move(20, 50);
        // Page has to be in place for a while, so that its own newness plays no part in what
        // follows.
        stage.Frame(70);
        if (goes == "by a click")
            stage.Drag((20, 50), (20, 50));
        else if (goes == "by a key")
            InputFeed.TapKey(Key.Space);
        stage.Frame();
        page.Active = false;
        stage.Frame();

        // The hand was on its way to another place on the page.
        stage.Drag((150, 50), (150, 50));
        // A page that goes on its own may surprise the hand, so the click is swallowed. After a
        // click or a key the user expects a change, and it goes through at once.
        Assert.Equal(goes == "by itself" ? "" : "Below click", PointerRecorder.TakeEvents());
        // The guard is brief: after these frames the click counts in all three cases.
        stage.Frame(30);
        stage.Drag((150, 50), (150, 50));
        Assert.Equal("Below click", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void A_destroyed_object_under_the_pointer_can_be_garbage_collected()
    {
        var gone = HoverAndDestroy();
        // Gives the pointer a frame to let go of the object; a reference kept there would keep it
        // alive.
        stage.Frame();
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [Fact]
    public void A_drag_that_a_parent_takes_over_ends_the_press_without_a_click()
    {
        var list = Plate<DragRecorder>("List", 0, 0, 400, 400);
        Plate<PointerRecorder>("Cell", 0, 0, 100, 100, list);

        stage.Move(50, 50);
        stage.Press();
        stage.Move(58, 50);
        // A move of 8 announces a possible drag but doesn't begin one, and the cell stays pressed.
        Assert.Equal("List enter, Cell enter, Cell down, List ready", PointerRecorder.TakeEvents());
        stage.Move(70, 50);
        // Now 20 from the press, the drag begins. The cell gets its up first and no click, and the
        // 12 is counted from the last move, 70 - 58.
        Assert.Equal("Cell up, List begin, List drag 12", PointerRecorder.TakeEvents());
        stage.Move(90, 50);
        stage.Release();
        Assert.Equal("List drag 20, List end", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void A_handler_of_both_press_and_drag_is_still_clicked()
    {
        Plate<DragRecorder>("Map", 0, 0, 400, 400);
        stage.Drag((10, 10), (60, 10));
        // Press and drag have the same handler here, so the drag takes the press from nobody and
        // the click still comes, before the end.
        Assert.Equal("Map enter, Map down, Map ready, Map begin, Map drag 50, Map up, Map click, Map end", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void A_child_of_a_dragged_object_is_not_clicked()
    {
        var map = Plate<DragRecorder>("Map", 0, 0, 400, 400);
        Plate<ClickRecorder>("Flag", 0, 0, 100, 100, map);
        stage.Drag((10, 10), (10, 10));
        Assert.EndsWith("Flag click", PointerRecorder.TakeEvents());
        stage.Drag((10, 10), (60, 10));
        // The flag handles clicks alone, so the map takes the press and the drag, and no click
        // follows. EndsWith leaves out the events at the start.
        Assert.EndsWith("Map drag 50, Map up, Map end", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void Disabled_or_destroyed_handlers_get_no_events()
    {
        var plate = Plate<PointerRecorder>("Plate", 0, 0, 100, 100);
        var outer = stage.Canvas.Object.Add<PointerRecorder>();
        plate.Object.Get<PointerRecorder>()!.Enabled = false;
        stage.Drag((50, 50), (50, 50));
        // With its recorder off, the plate handles nothing and the events go to the next parent
        // that does.
        Assert.Equal("Canvas enter, Canvas down, Canvas up, Canvas click", PointerRecorder.TakeEvents());

        outer.Destroy();
        plate.Object.Get<PointerRecorder>()!.Enabled = true;
        stage.Press();
        plate.Object.DestroyNow();
        stage.Release();
        // No enter, as the pointer was already over the plate, and no up, as the plate is gone
        // before the release. The destroyed recorder on the canvas doesn't take over.
        Assert.Equal("Plate down", PointerRecorder.TakeEvents());
    }

    [Fact]
    public void Each_finger_presses_for_itself()
    {
        Plate<PointerRecorder>("Left", 0, 0, 100, 100);
        Plate<PointerRecorder>("Right", 200, 0, 100, 100);
        stage.Move(50, 50);
        stage.Press();
        InputFeed.Touch(1, new(250, 50));
        stage.Frame();
        Assert.Equal("Left enter, Left down, Right enter, Right down", PointerRecorder.TakeEvents());
        InputFeed.EndTouch(1);
        stage.Frame();
        // A lifted finger is no longer anywhere, so an exit follows its click. The mouse stays
        // where it is and gets none.
        Assert.Equal("Right up, Right click, Right exit", PointerRecorder.TakeEvents());
        stage.Release();
        Assert.Equal("Left up, Left click", PointerRecorder.TakeEvents());
    }

    /// <summary>
    /// Kept out of line so that no local of the calling test still refers to the plate when the
    /// garbage is collected.
    /// </summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private WeakReference HoverAndDestroy()
    {
        var plate = Plate<PointerRecorder>("Plate", 0, 0, 100, 100);
        stage.Move(50, 50);
        plate.Object.Destroy();
        stage.Frame();
        return new(plate.Object);
    }

    /// <summary>Clicks there once this button lies on top.</summary>
    private string ClickOn(string name, float x)
    {
        // Made on the first call and found by name later, so repeated calls click the same button.
        // A new one is the last sibling and lies over the others.
        if (stage.Canvas.Object.Child(name) == null)
            Plate<Button>(name, 0, 0, 100, 100).Object.Add<ClickRecorder>();
        // Draws the button first, since a click goes to what was drawn.
        stage.Frame();
        stage.Drag((x, 50), (x, 50));
        return PointerRecorder.TakeEvents();
    }

    private UIRect Plate<T>(string name, float x, float y, float width, float height, UIRect? parent = null)
        where T : Component, new()
    {
        var rect = stage.Rect(name, x, y, width, height, parent);
        // With T as HitArea the second call finds the one added here, so the object doesn't get
        // two.
        rect.Object.GetOrAdd<HitArea>();
        rect.Object.GetOrAdd<T>();
        return rect;
    }
}
