/*
 * Checks how UIRect turns anchors, pivot, position and size delta into a size and a place, and how
 * the canvas fits the window or a camera. The stage places rectangles from the lower left corner
 * of a window of 1280x720, while world positions count from the centre of the canvas. The two
 * therefore differ by (640, 360), which many of the expected numbers contain.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class UIRectTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    // In a parent of 400x200: anchors, pivot, position, size delta; then size and lower left corner from the parent's.
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0, 0, 100, 50, 100, 50, 150, 75)]
    [InlineData(0, 1, 0, 1, 0, 1, 10, -20, 100, 50, 100, 50, 10, 130)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, 0, 0, 400, 200, 0, 0)]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f, 0, 0, -40, -20, 360, 180, 20, 10)]
    [InlineData(0, 0, 1, 0, 1, 0, -5, 3, -10, 30, 390, 30, 5, 3)]
    [InlineData(0.25f, 0.5f, 0.75f, 1, 0, 0, 1, 2, 10, 0, 210, 100, 101, 102)]
    public void Size_and_corner_follow_anchors_and_pivot(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY,
        float x, float y, float deltaX, float deltaY, float width, float height, float left, float bottom)
    {
        var parent = stage.Rect("Parent", 30, 40, 400, 200);
        // The size is the anchors' span of the parent plus the delta, and Position leads to the
        // pivot from the same fraction of that span. In the fifth case the width is 400 - 10 = 390
        // and the pivot, at the right end, stands at 400 - 5 = 395, so the left edge is at 5.
        var rect = stage.Child("Child", parent);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivotX, pivotY));
        (rect.Position, rect.SizeDelta) = (new(x, y), new(deltaX, deltaY));

        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        Assert.Equal(new(width, height), rect.Size);
        // The canvas stands in the world with its centre at zero.
        Assert.Equal(new(left + 30 - 640, bottom + 40 - 360, 0), corners[0]);
        Assert.Equal(corners[0] + new Vector3(width, height, 0), corners[2]);
    }

    [Fact]
    public void A_new_size_of_the_parent_counts_for_its_children_at_once()
    {
        var parent = stage.Rect("Parent", 0, 0, 400, 200);
        var rect = stage.Child("Child", parent);
        rect.StretchOverParent();
        var place = rect.WorldPosition;

        // The child's pivot is in its middle, which moves from 200 to 300; no frame passes that
        // could bring it up to date.
        parent.SizeDelta = new(600, 200);

        Assert.Equal(new(600, 200), rect.Size);
        Assert.Equal(place + new Vector3(100, 0, 0), rect.WorldPosition);
    }

    [Fact]
    public void Setting_the_world_position_moves_it_relative_to_its_anchors()
    {
        var rect = stage.Rect("Rect", 100, 100, 50, 50);
        // The centre of the canvas is (640, 360) from the lower left anchor; the depth of 7 has no
        // place in Position but must be kept.
        rect.WorldPosition = new(0, 0, 7);
        Assert.Equal(new(640, 360), rect.Position);
        Assert.Equal(new(0, 0, 7), rect.WorldPosition);
    }

    [Fact]
    public void It_rotates_and_scales_about_its_pivot()
    {
        var rect = stage.Rect("Rect", 640, 360, 100, 40);
        rect.LocalEuler = new(0, 0, 90);
        rect.LocalScale = new(2, 2, 1);
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        Assert.Equal(0, Vector3.Distance(Vector3.Zero, corners[0]), 3);
        // Scaled by 2, the far corner (100, 40) becomes (200, 80); a quarter turn to the left
        // takes it to (-80, 200).
        Assert.Equal(0, Vector3.Distance(new(-80, 200, 0), corners[2]), 3);
    }

    [Theory]
    [InlineData(1280, 720, 1, 1280, 720)]
    [InlineData(2560, 1080, 1, 1706.6666f, 720)]
    [InlineData(1024, 768, 0, 1280, 960)]
    public void A_canvas_keeps_its_reference_height_or_width(int width, int height, float match, float unitsX, float unitsY)
    {
        // Match 1 keeps 720 units of height: 1080 / 720 = 1.5 and 2560 / 1.5 = 1706.67. Match 0
        // keeps 1280 of width: 1024 / 1280 = 0.8 and 768 / 0.8 = 960.
        Screen.Resize(width, height);
        stage.Canvas.Match = match;
        stage.Frame();
        Assert.Equal(unitsX, stage.Canvas.Size.X, 2);
        Assert.Equal(unitsY, stage.Canvas.Size.Y, 2);
    }

    [Fact]
    public void An_anchored_graphic_follows_the_corner_of_a_resized_window()
    {
        var corner = stage.Rect("Corner", -100, 0, 100, 100);
        corner.AnchorMin = corner.AnchorMax = Vector2.UnitX;
        var image = corner.Object.Add<Image>();
        stage.Frame();

        Screen.Resize(1680, 720);
        stage.Frame();

        List<Graphic> hits = [];
        // In the wider window the image covers 1580 to 1680; at the old width it ended at 1280, so
        // the point hits it only if it moved.
        Pointer.HitsAt(new(1630, 50), hits);
        Assert.Equal([image], hits);
    }

    [Fact]
    public void A_canvas_fills_the_view_of_its_camera()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.WorldPosition = new(3, 4, 5);
        camera.Transform.LocalEuler = new(10, 120, 0);
        stage.Canvas.Camera = camera;
        stage.Canvas.PlaneDistance = 20;
        var icon = stage.Rect("Icon", 300, 200, 10, 10);
        stage.Frame();

        // Projecting the icon must give back the pixel it was laid out at, with the plane distance
        // as depth, though the camera is moved and turned.
        var seen = camera.WorldToScreen(icon.WorldPosition);
        Assert.Equal(300, seen.X, 1);
        Assert.Equal(200, seen.Y, 1);
        Assert.Equal(20, seen.Z, 2);
        Assert.Equal(0, Vector3.Distance(icon.WorldPosition, camera.ScreenToWorld(seen)), 2);
    }
}
