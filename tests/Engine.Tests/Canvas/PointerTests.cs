namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private readonly Stage stage = new();

    public PointerTests() => Ear.Heard.Clear();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Up_follows_down_and_a_click_needs_both_on_the_same_handler()
    {
        var plate = Plate<Ear>("Plate", 0, 0, 100, 100);
        Plate<HitArea>("Icon", 40, 40, 20, 20, plate);
        Plate<Ear>("Other", 200, 0, 100, 100);

        stage.Drag((50, 50), (10, 10));
        Assert.Equal("Plate enter, Plate down, Plate up, Plate click", Ear.Taken());

        stage.Drag((10, 10), (250, 50));
        Assert.Equal("Plate down, Plate exit, Other enter, Plate up", Ear.Taken());
    }

    [Fact]
    public void Enter_and_exit_reach_all_above()
    {
        var outer = Plate<Ear>("Outer", 0, 0, 200, 200);
        var left = Plate<Ear>("Left", 0, 0, 50, 50, outer);
        Plate<Ear>("Right", 100, 0, 50, 50, outer);

        stage.Move(10, 10);
        Assert.Equal("Outer enter, Left enter", Ear.Taken());
        stage.Move(110, 10);
        Assert.Equal("Left exit, Right enter", Ear.Taken());
        stage.Move(500, 10);
        Assert.Equal("Right exit, Outer exit", Ear.Taken());
        // What goes away under a resting pointer is left too.
        stage.Move(10, 10);
        Ear.Taken();
        left.Object.Active = false;
        stage.Frame();
        Assert.Equal("", Ear.Taken());
        outer.Position = new(0, 300);
        stage.Frame();
        Assert.Equal("Outer exit", Ear.Taken());
    }

    [Fact]
    public void What_it_has_left_for_good_may_leave_the_memory()
    {
        var gone = HoverAndDestroy();
        stage.Frame();
        GC.Collect();
        Assert.False(gone.IsAlive);
    }

    [Fact]
    public void A_drag_that_another_takes_ends_the_press_without_a_click()
    {
        var list = Plate<DragEar>("List", 0, 0, 400, 400);
        Plate<Ear>("Cell", 0, 0, 100, 100, list);

        stage.Move(50, 50);
        stage.Press();
        stage.Move(58, 50);
        Assert.Equal("List enter, Cell enter, Cell down, List ready", Ear.Taken());
        stage.Move(70, 50);
        Assert.Equal("Cell up, List begin, List drag 12", Ear.Taken());
        stage.Move(90, 50);
        stage.Release();
        Assert.Equal("List drag 20, List end", Ear.Taken());
    }

    [Fact]
    public void Who_takes_press_and_drag_is_still_clicked()
    {
        Plate<DragEar>("Map", 0, 0, 400, 400);
        stage.Drag((10, 10), (60, 10));
        Assert.Equal("Map enter, Map down, Map ready, Map begin, Map drag 50, Map up, Map click, Map end", Ear.Taken());
    }

    [Fact]
    public void What_lies_on_a_thing_that_was_dragged_is_not_clicked()
    {
        var map = Plate<DragEar>("Map", 0, 0, 400, 400);
        Plate<ClickEar>("Flag", 0, 0, 100, 100, map);
        stage.Drag((10, 10), (10, 10));
        Assert.EndsWith("Flag click", Ear.Taken());
        stage.Drag((10, 10), (60, 10));
        Assert.EndsWith("Map drag 50, Map up, Map end", Ear.Taken());
    }

    [Fact]
    public void Switched_off_or_gone_handlers_hear_nothing()
    {
        var plate = Plate<Ear>("Plate", 0, 0, 100, 100);
        var outer = stage.Canvas.Object.Add<Ear>();
        plate.Object.Get<Ear>()!.Enabled = false;
        stage.Drag((50, 50), (50, 50));
        Assert.Equal("Canvas enter, Canvas down, Canvas up, Canvas click", Ear.Taken());

        outer.Destroy();
        plate.Object.Get<Ear>()!.Enabled = true;
        stage.Press();
        plate.Object.DestroyNow();
        stage.Release();
        Assert.Equal("Plate down", Ear.Taken());
    }

    [Fact]
    public void Each_finger_presses_for_itself()
    {
        Plate<Ear>("Left", 0, 0, 100, 100);
        Plate<Ear>("Right", 200, 0, 100, 100);
        stage.Move(50, 50);
        stage.Press();
        InputFeed.Touch(1, new(250, 50));
        stage.Frame();
        Assert.Equal("Left enter, Left down, Right enter, Right down", Ear.Taken());
        InputFeed.EndTouch(1);
        stage.Frame();
        Assert.Equal("Right up, Right click, Right exit", Ear.Taken());
        stage.Release();
        Assert.Equal("Left up, Left click", Ear.Taken());
    }

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    private WeakReference HoverAndDestroy()
    {
        var plate = Plate<Ear>("Plate", 0, 0, 100, 100);
        stage.Move(50, 50);
        plate.Object.Destroy();
        stage.Frame();
        return new(plate.Object);
    }

    private UIRect Plate<T>(string name, float x, float y, float width, float height, UIRect? parent = null)
        where T : Component, new()
    {
        var rect = stage.Rect(name, x, y, width, height, parent);
        rect.Object.GetOrAdd<HitArea>();
        rect.Object.GetOrAdd<T>();
        return rect;
    }
}
