/*
 * Checks dragging, gliding, springing back, wheel steps and nesting of ScrollArea through
 * simulated pointer input and real frames. The constructor builds a view 200 high over content
 * 1000 high, so 800 units are hidden and content.Position.Y runs from 0 at the top to 800 at the
 * bottom. A test moves the pointer or sets the area, lets frames pass through the stage, then
 * reads the position. NestedList shows how a subclass can hand a whole drag on to an outer area.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly ScrollArea area;
    private readonly UIRect content;

    public ScrollTests()
    {
        var view = stage.Rect("View", 0, 0, 100, 200);
        view.Object.Add<HitArea>();
        area = view.Object.Add<ScrollArea>();
        content = stage.Rect("Content", 0, 0, 100, 1000, view);
        // With anchors and pivot in the upper left corner, Position.Y is the distance scrolled
        // down.
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 1);
        (area.Content, area.Horizontal) = (content, false);
        stage.Frame();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_normalized_position_runs_from_one_at_the_top_to_zero_at_the_bottom()
    {
        Assert.Equal(1, area.Normalized.Y);
        area.Normalized = new(0, 0);
        Assert.Equal(new(0, 800), content.Position);
        // A quarter from the bottom is three quarters from the top: (1 - 0.25) * 800 = 600.
        area.Normalized = new(0, 0.25f);
        Assert.Equal(600, content.Position.Y);
        // What fits has one place, which counts as its foot too.
        content.SizeDelta = new(100, 150);
        Assert.Equal(0, area.Normalized.Y);
        stage.Frame(60);
        Assert.Equal(0, content.Position.Y, 2);
    }

    [Fact]
    public void It_follows_the_finger_glides_on_and_stops()
    {
        var places = new List<float>();
        area.Changed.Add(place => places.Add(place.Y));
        stage.Move(50, 20);
        stage.Press();
        // Ten moves of 10 make 100, but the first does not yet start the drag, which leaves 90.
        // The move that starts it counts whole, as the single move of 40 in other tests shows.
        for (int i = 1; i <= 10; i++)
            stage.Move(50, 20 + i * 10);
        // The way to the threshold is lost.
        Assert.Equal(90, content.Position.Y, 2);
        stage.Release();
        stage.Frame(10);
        Assert.True(content.Position.Y > 150, $"It stood still at {content.Position.Y}");
        // Ten seconds are enough for the glide to end; after that a further frame must not raise
        // Changed.
        stage.Frame(600);
        int count = places.Count;
        stage.Frame();
        Assert.Equal(count, places.Count);
        Assert.Equal(area.Normalized.Y, places[^1]);
        Assert.Equal(Vector2.Zero, area.Velocity);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Dragged_past_its_end_it_springs_back(bool elastic)
    {
        area.Elastic = elastic;
        stage.Move(50, 150);
        stage.Press();
        // The content is at its top already, so pulling down by 100 leads past the end: an elastic
        // area gives way by a part of that, a rigid one not at all.
        stage.Move(50, 50);
        float pulled = -content.Position.Y;
        Assert.True(elastic ? pulled is > 20 and < 60 : pulled == 0, $"pulled by {pulled}");
        stage.Release();
        stage.Frame(120);
        Assert.Equal(0, content.Position.Y, 2);
        Assert.Equal(1, area.Normalized.Y);
    }

    [Fact]
    public void A_fling_ends_the_same_way_at_every_frame_rate()
    {
        float Fling(int framesPerSecond)
        {
            area.Normalized = new(0, 1);
            area.Velocity = new(0, 600);
            // Both runs last three seconds, as 360 or 90 frames, so a glide slowed per frame
            // instead of per second would fail.
            stage.Frame(framesPerSecond * 3, 1.0 / framesPerSecond);
            return content.Position.Y;
        }
        float fast = Fling(120), slow = Fling(30);
        Assert.Equal(fast, slow, 0.05 * fast);
    }

    [Fact]
    public void The_wheel_moves_a_step_and_stops_at_the_end()
    {
        stage.Move(50, 50);
        InputFeed.Scroll(new(0, -1));
        stage.Frame(60);
        Assert.Equal(area.WheelStep, content.Position.Y, 1);
        InputFeed.Scroll(new(0, -50));
        stage.Frame(60);
        Assert.Equal(800, content.Position.Y, 1);
    }

    [Fact]
    public void A_row_in_a_column_moves_only_sideways()
    {
        var row = stage.Rect("Row", 0, 800, 100, 200, content).Object.Add<ScrollArea>();
        row.Object.Add<HitArea>();
        (row.Content, row.Vertical) = (stage.Rect("Cells", 0, 0, 300, 200, row.Rect), false);
        row.Content.AnchorMin = row.Content.AnchorMax = row.Content.Pivot = new(0, 1);
        // Without inertia nothing glides on after the release, so the positions below are exact.
        area.Inertia = row.Inertia = false;

        stage.Drag((50, 50), (10, 60));
        Assert.Equal((-40, 0), (row.Content.Position.X, content.Position.Y));

        row.Normalized = new(0, 1);
        stage.Move(50, 50);
        // A touchpad is never quite straight.
        InputFeed.Scroll(new(-0.1f, -1));
        stage.Frame(60);
        Assert.Equal((0, area.WheelStep), (row.Content.Position.X, MathF.Round(content.Position.Y)));

        // Nothing of it is hidden: there is only the column to scroll.
        row.Content.SizeDelta = new(100, 200);
        area.Normalized = new(0, 1);
        // The drag leads 40 sideways and only 30 up, yet the column takes it.
        stage.Drag((50, 20), (90, 50));
        Assert.Equal(30, content.Position.Y, 2);

        area.Normalized = new(0, 1);
        stage.Move(50, 20);
        stage.Press();
        // 60 up before the row goes and 20 after it make the 80 below.
        stage.Move(52, 80);
        // The drag goes on when the row leaves the view.
        row.Object.Active = false;
        stage.Move(52, 100);
        stage.Release();
        Assert.Equal(80, content.Position.Y, 2);
    }

    [Fact]
    public void A_nested_list_can_forward_sideways_drags_to_the_area_around_it()
    {
        var pages = stage.Rect("Pages", 300, 0, 300, 200).Object.Add<ScrollArea>();
        (pages.Content, pages.Vertical) = (stage.Rect("All", 0, 0, 900, 200, pages.Rect), false);
        var list = stage.Rect("List", 0, 0, 300, 200, pages.Content).Object.Add<NestedList>();
        list.Object.Add<HitArea>();
        (list.Content, list.Horizontal) = (stage.Rect("Rows", 0, -600, 300, 800, list.Rect), false);
        pages.Inertia = list.Inertia = false;

        stage.Drag((500, 100), (420, 110));
        Assert.Equal((-80, -600), (MathF.Round(pages.Content.Position.X), list.Content.Position.Y));
        // Rows starts 600 below the lower edge of the list, which shows its top; 60 up from there
        // gives -540.
        stage.Drag((500, 100), (505, 160));
        Assert.Equal(-540, list.Content.Position.Y, 2);
    }

    [Fact]
    public void Disabled_it_stays_where_it_is()
    {
        stage.Move(50, 50);
        stage.Press();
        stage.Move(50, 90);
        area.Enabled = false;
        stage.Move(50, 120);
        stage.Release();
        stage.Frame(10);
        Assert.Equal(40, content.Position.Y, 2);
    }

    private sealed class NestedList : ScrollArea
    {
        private SceneObject? around;

        public override void OnBeginDrag(PointerEvent e)
        {
            // The direction is judged once, at the start, and kept in the field, so the later
            // events of a drag go the same way. A tie stays with the list. The search starts at
            // the parent, so the list cannot find itself.
            around = MathF.Abs(e.Delta.X) > MathF.Abs(e.Delta.Y) ? Object.Parent!.GetInParents<ScrollArea>()!.Object : null;
            Route(e, base.OnBeginDrag);
        }

        public override void OnDrag(PointerEvent e) => Route(e, base.OnDrag);
        public override void OnEndDrag(PointerEvent e) => Route(e, base.OnEndDrag);

        private void Route(PointerEvent e, Action<PointerEvent> own)
        {
            if (around is not null)
                e.ForwardTo(around);
            else
                own(e);
        }
    }
}
