/*
 * Checks which graphics Pointer.HitsAt finds at a window position, and in which order. A test lays
 * out targets, changes canvases, groups, clips or rotations, and compares the string from Hits,
 * which names the hit objects from the topmost down. Most targets come from Target and lie on the
 * same square, so a difference in the string stems from what was changed and not from the place.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class HitTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<Graphic> hits = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Later_siblings_and_higher_canvases_lie_on_top()
    {
        var low = Target("Low");
        Target("Inner", low);
        Target("High");
        var over = Target("Over");
        // The first sibling is drawn first, so Over goes to the bottom although it was made last.
        over.Object.SiblingIndex = 0;
        Assert.Equal("High, Inner, Low, Over", Hits());

        var canvas = over.Object.Add<Canvas>();
        // A canvas of its own takes the graphic away from the outer canvas's tester; it can't be
        // hit until it has a tester itself.
        Assert.Equal("High, Inner, Low", Hits());
        over.Object.Add<HitTester>();
        Assert.Equal("High, Inner, Low, Over", Hits());
        (canvas.OverrideSorting, canvas.SortOrder) = (true, 1);
        // Its own sort order lifts it above the outer canvas, whatever its place among the
        // siblings.
        Assert.Equal("Over, High, Inner, Low", Hits());
    }

    [Fact]
    public void Disabling_the_outermost_canvas_disables_those_in_it()
    {
        var inner = Target("Inner").Object.Add<Canvas>();
        inner.Object.Add<HitTester>();
        Assert.Equal("Inner", Hits());
        stage.Canvas.Enabled = false;
        Assert.Equal("", Hits());
        stage.Canvas.Enabled = true;
        Assert.Equal("Inner", Hits());
        stage.Canvas.Object.Active = false;
        stage.Canvas.Object.Active = true;
        Assert.Equal("Inner", Hits());
        // Switching the outer canvas off and on must not turn the inner one into an outermost
        // canvas with another size.
        Assert.Equal(new(100, 100), inner.Size);
        inner.DestroyNow();
        // Without its canvas, the graphic falls back to the outer one and is found there.
        Assert.Equal("Inner", Hits());
    }

    [Fact]
    public void Pointers_pass_through_hidden_groups_and_clipped_areas()
    {
        Target("Back");
        var group = Target("Group").Object.Add<OpacityGroup>();
        Target("Inner", group.Rect);
        group.Alpha = 0.02f;
        // Almost invisible still counts as seen; an alpha of exactly 0 lets pointers through.
        Assert.Equal("Inner, Group, Back", Hits());
        group.Alpha = 0;
        Assert.Equal("Back", Hits());
        group.BlocksHitsUnseen = true;
        Assert.Equal("Inner, Group, Back", Hits());
        group.BlocksHits = false;
        Assert.Equal("Back", Hits());
        group.BlocksHits = true;

        var clip = stage.Rect("Clip", 0, 0, 40, 100, group.Rect);
        clip.Object.Add<ClipRect>();
        Target("Clipped", clip);
        // The clip is 40 wide, so Clipped is cut away at x = 50 and can be hit at 30.
        Assert.Equal("Inner, Group, Back", Hits());
        Assert.Equal("Clipped, Inner, Group, Back", Hits(30));

        var lifted = Target("Lifted", clip).Object;
        lifted.Add<HitTester>();
        lifted.Add<Canvas>().IgnoresClips = true;
        // Lifted reaches past the clip to 100 and its canvas ignores clips, so it is hit at 50
        // where Clipped isn't.
        Assert.Equal("Lifted, Inner, Group, Back", Hits());
        lifted.Active = false;

        // Turned by a quarter about its corner, it opens towards the left and shows nothing here.
        clip.LocalEuler = new(0, 0, 90);
        Assert.Equal("Inner, Group, Back", Hits(30));
    }

    [Fact]
    public void A_rotated_rectangle_is_hit_where_it_is_seen()
    {
        var card = stage.Rect("Card", 600, 300, 100, 100);
        card.Pivot = new(0.5f);
        card.Object.Add<HitArea>();
        card.LocalEuler = new(0, 0, 45);
        // This point is 45 off the centre both ways, inside the square before it was turned. Along
        // the diagonal that is 64, beyond the 50 to the turned side. The point 65 straight up is
        // inside, as the corner reaches 71.
        Assert.Equal("", Hits(555, 255));
        Assert.Equal("Card", Hits(600, 365));
        // Turned away in depth it looks narrower, its far edge lower than its near one.
        card.LocalEuler = new(0, 60, 0);
        // Turned by 60 degrees, the half width of 50 shrinks to about 25, so 30 beside the centre
        // misses and 20 hits.
        Assert.Equal("", Hits(630, 300));
        Assert.Equal("Card", Hits(620, 300));
    }

    [Fact]
    public void A_canvas_in_the_world_is_hit_through_its_camera()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.LocalEuler = new(0, 90, 0);
        var sign = new SceneObject("Sign", rect: true).Add<Canvas>();
        (sign.InWorld, sign.Camera) = (true, camera);
        sign.Object.Add<HitTester>();
        sign.Rect.SizeDelta = new(2, 1);
        sign.Rect.WorldPosition = new(10, 0, 0);
        sign.Rect.WorldEuler = new(0, 90, 0);
        var board = new SceneObject("Board", sign.Object);
        board.Rect!.StretchOverParent();
        board.Add<HitArea>();
        stage.Frame();
        // The sign is 2 by 1 units, so (0.9, 0.4) lies just inside its corner at (1, 0.5), and 20
        // pixels further right is outside.
        var corner = camera.WorldToScreen(sign.Rect.PointToWorld(new(0.9f, 0.4f, 0)));
        Assert.Equal("Board", Hits(corner.X, corner.Y));
        Assert.Equal("", Hits(corner.X + 20, corner.Y));
        Assert.True(board.Rect.FromScreen(new(corner.X, corner.Y), out var point));
        Assert.Equal(0, Vector2.Distance(new(0.9f, 0.4f), point), 3);
    }

    private UIRect Target(string name, UIRect? parent = null)
    {
        var rect = stage.Rect(name, 0, 0, 100, 100, parent);
        rect.Object.Add<HitArea>();
        return rect;
    }

    /// <summary>
    /// The list is reused between calls; the default point is the middle of a target.
    /// </summary>
    private string Hits(float x = 50, float y = 50)
    {
        Pointer.HitsAt(new(x, y), hits);
        return string.Join(", ", hits.Select(hit => hit.Object.Name));
    }
}
