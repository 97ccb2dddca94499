/*
 * Checks the meshes that canvases build: how many draw calls they take, where their vertices and
 * texture coordinates lie, and when they are rebuilt. A test places graphics with Picture or
 * Image, runs stage.Frame so that the meshes are built, and reads them back through Meshes and
 * Vertices. Columns, Rows and Bounds boil the vertices down to the edges that the assertions
 * compare. Vertices shifts positions by (640, 360), so expected numbers use the same coordinates
 * as the rectangles.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    /// <summary>
    /// Equal in size, so the two differ just in identity, which is what decides whether graphics
    /// can share a draw call.
    /// </summary>
    private static readonly Texture atlas = new(64, 64), other = new(64, 64);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Graphics_of_one_texture_share_a_draw_call_unless_that_would_change_the_picture()
    {
        // Ten rows of a plate, a label's picture on it, and an icon beside: three draws would be one a row and layer.
        for (int i = 0; i < 10; i++)
        {
            var plate = Picture("Plate", atlas, 0, i * 50, 200, 48);
            Picture("Words", other, 10, 10, 100, 20, plate);
            Picture("Icon", atlas, 120, 10, 20, 20, plate);
        }
        stage.Frame();
        // Rows are 50 apart and 48 high, and icons start at 120 where the words end at 110, so
        // nothing of the atlas covers any words. Plates and icons can all go first and the words
        // after them: two spans instead of thirty.
        Assert.Equal(2, Meshes().Sum(mesh => mesh.Spans.Count));

        // An icon over the words must stay over them.
        Picture("Seal", atlas, 15, 15, 20, 20);
        stage.Frame();
        // The seal covers 15 to 35 both ways and so overlaps the first row's words; joining the
        // first atlas span would put it beneath them, so it needs a third.
        Assert.Equal(3, Meshes().Sum(mesh => mesh.Spans.Count));
    }

    [Fact]
    public void Edges_lie_on_whole_pixels_unless_rotated()
    {
        var picture = Picture("Picture", atlas, 10.3f, 20.6f, 30, 30);
        stage.Frame();
        // Each edge is rounded for itself: 10.3 to 10, 20.6 to 21, 40.3 to 40 and 50.6 to 51.
        Assert.Equal((10, 21, 40, 51), Bounds());
        picture.LocalEuler = new(0, 0, 90);
        stage.Frame();
        var (left, bottom, _, _) = Bounds();
        // Turned about its lower left corner, the picture reaches from 10.3 - 30 = -19.7 to 10.3,
        // and its edges keep their fractions.
        Assert.Equal((-19.7f, 20.6f), (left, bottom));
    }

    [Fact]
    public void A_canvas_in_the_world_is_drawn_at_the_size_that_its_camera_shows()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var sign = new SceneObject("Sign", rect: true).Add<Canvas>();
        (sign.InWorld, sign.Camera, sign.Rect.WorldPosition) = (true, camera, new(0, 0, 10));
        sign.Rect.WorldScale = new(0.01f);
        stage.Frame();
        float shown = sign.PixelsPerUnit;
        Assert.True(shown < 1);

        // Beside a camera that is off, or behind one, pictures would be drawn at sizes that nobody sees.
        camera.Enabled = false;
        camera.Transform.WorldPosition = new(500, 0, 9.9f);
        // The camera is off and just 0.1 in front of the sign's plane; measuring from there would
        // give a far larger size, so the old one must stay.
        stage.Frame();
        Assert.Equal(shown, sign.PixelsPerUnit);
        camera.Enabled = true;
        camera.Transform.WorldPosition = new(500, 0, 11);
        // At depth 11 the camera has the sign's plane, at 10, behind it, and again the last good
        // size is kept.
        stage.Frame();
        Assert.Equal(shown, sign.PixelsPerUnit);
    }

    [Fact]
    public void Moving_a_rectangle_moves_its_children_and_nothing_else()
    {
        var list = stage.Rect("List", 100, 100, 50, 50);
        list.Object.Add<ClipRect>();
        var content = stage.Rect("Content", 0, 0, 50, 200, list);
        Picture("Cell", atlas, 0, 0, 50, 50, content);
        var hidden = Picture("Hidden", other, 0, 0, 10, 10);
        stage.Frame();
        hidden.Object.Active = false;
        // Both the picture's drawing and its hiding have been taken in before anything moves, so
        // the moves below act on a finished mesh.
        stage.Frame();

        content.Position = new(0, -20);
        hidden.Position = new(300, 300);
        stage.Frame();
        // The cell now spans 80 to 130 and the clip cuts it off at 100. The hidden picture was
        // moved too and must not turn up at 300.
        Assert.Equal((100, 100, 150, 130), Bounds());
        list.Position = new(200, 100);
        stage.Frame();
        // The clip moves along with the list; had it stayed at 100 to 150, nothing of the cell
        // would be left.
        Assert.Equal((200, 100, 250, 130), Bounds());
    }

    [Fact]
    public void A_clip_rectangle_cuts_graphics_at_its_edge()
    {
        var clip = stage.Rect("Clip", 100, 100, 50, 50);
        clip.Object.Add<ClipRect>();
        var picture = Picture("Picture", atlas, 30, 10, 40, 20, clip);
        stage.Frame();
        // The picture spans 130 to 170 and the clip ends at 150.
        Assert.Equal((130, 110, 150, 130), Bounds());
        // Half of the picture is left, and half of its texture with it.
        Assert.Equal(0.5f, Vertices().Max(vertex => vertex.Uv.X), 3);

        // It now starts at 160, wholly outside the clip, and must leave no vertices at all.
        picture.Position = new(60, 10);
        stage.Frame();
        Assert.Empty(Vertices());
    }

    [Fact]
    public void Sliced_sprites_keep_the_proportions_of_their_corners()
    {
        var frame = new Sprite("frame", new Texture(60, 40), new Insets(10, 10, 20, 5));
        Image(frame, 200, 100);
        stage.Frame();
        // The insets are left 10, top 10, right 20 and bottom 5. The rectangle is larger than the
        // texture both ways, so borders keep their size and the middle stretches.
        Assert.Equal([0, 10, 180, 200], Columns());
        Assert.Equal([0, 5, 90, 100], Rows());

        var ribbon = new Sprite("ribbon", new Texture(60, 40), new Insets(10, 0, 10, 0));
        Image(ribbon, 200, 80);
        stage.Frame();
        // Without top and bottom borders the sprite scales with its height: 80 / 40 = 2, so the
        // side borders of 10 become 20.
        Assert.Equal([0, 20, 180, 200], Columns());

        // Too small for its corners, it shrinks them.
        Image(frame, 15, 100);
        stage.Frame();
        // The borders need 10 + 20 = 30 but have 15, so both are halved to 5 and 10 and meet at 5,
        // with no middle column.
        Assert.Equal([0, 5, 15], Columns());
    }

    [Theory]
    [InlineData(FillFrom.Left, 0.25f, 0, 0, 25, 100)]
    [InlineData(FillFrom.Top, 0.25f, 0, 75, 100, 100)]
    [InlineData(FillFrom.Clockwise, 0.25f, 50, 50, 100, 100)]
    [InlineData(FillFrom.Counterclockwise, 0.5f, 0, 0, 50, 100)]
    public void A_filled_image_shows_its_amount(FillFrom from, float amount, float left, float bottom, float right, float top)
    {
        // A quarter from the left is 25 wide, a quarter from the top starts at 75. The round fills
        // start at the top: a quarter clockwise is the upper right square, half counterclockwise
        // the left half.
        var image = Image(new Sprite("fill", atlas), 100, 100);
        (image.Kind, image.From, image.Amount) = (ImageKind.Filled, from, amount);
        stage.Frame();
        Assert.Equal((left, bottom, right, top), Bounds());
    }

    [Fact]
    public void Cut_corners_stay_empty()
    {
        var image = Image(new Sprite("place", atlas), 100, 80);
        (image.Kind, image.CutCorners) = (ImageKind.Simple, 12);
        stage.Frame();
        Assert.Equal([0, 12, 88, 100], Columns());
        Assert.Equal([0, 12, 68, 80], Rows());
        // The or binds tighter than the &&, so this asks for a vertex on a side edge and on a top
        // or bottom edge at once, which is a corner.
        Assert.All(Vertices(), vertex => Assert.False(vertex.Position.X is 0 or 100 && vertex.Position.Y is 0 or 80));
    }

    [Fact]
    public void A_covering_image_fills_its_rectangle_and_crops_the_sprite()
    {
        var image = Image(new Sprite("scene", atlas), 100, 50);
        (image.Kind, image.Cover) = (ImageKind.Simple, true);
        stage.Frame();
        Assert.Equal((0, 0, 100, 50), Bounds());
        Assert.Equal([0, 1], Vertices().Select(vertex => vertex.Uv.X).Distinct().Order());
        // The square texture is scaled to the width of 100 and would be 100 high; the rectangle
        // shows the middle 50 of that, from 0.25 to 0.75.
        Assert.Equal([0.25f, 0.75f], Vertices().Select(vertex => vertex.Uv.Y).Distinct().Order());
    }

    [Fact]
    public void An_unchanged_canvas_is_not_rebuilt_and_allocates_nothing()
    {
        for (int i = 0; i < 100; i++)
            Picture("Picture", atlas, i * 10, 0, 9, 9);
        // The first frames may build and allocate; measuring starts once the canvas has settled.
        stage.Frame(5);
        int version = Meshes().Single().Version;
        // Meshes allocates itself, so it is called before this reading and again after the
        // difference has been taken.
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Frame(50);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(version, Meshes().Single().Version);
    }

    private UIRect Picture(string name, Texture texture, float x, float y, float width, float height, UIRect? parent = null)
    {
        var rect = stage.Rect(name, x, y, width, height, parent);
        rect.Object.Add<RawImage>().Texture = texture;
        return rect;
    }

    private Image Image(Sprite sprite, float width, float height)
    {
        // Removes what earlier calls left, so that the mesh holds this image alone. DestroyNow
        // shortens the list at once, and going from the end keeps the remaining indices valid.
        for (int i = stage.Canvas.Object.Children.Count - 1; i >= 0; i--)
            stage.Canvas.Object.Child(i).DestroyNow();
        var image = stage.Rect("Image", 0, 0, width, height).Object.Add<Image>();
        (image.Sprite, image.Kind) = (sprite, ImageKind.Sliced);
        return image;
    }

    private static IEnumerable<UIMesh> Meshes() => Canvases.InOrder().ToArray().Select(run => run.Mesh);

    /// <summary>Everything drawn, in window pixels.</summary>
    private static UIVertex[] Vertices() =>
        [.. Meshes().SelectMany(mesh => mesh.Vertices.ToArray()).Select(vertex => vertex with { Position = vertex.Position + new Vector3(640, 360, 0) })];

    /// <summary>
    /// The distinct x positions in order are the vertical grid lines of what is drawn; a sliced
    /// image has four.
    /// </summary>
    private static float[] Columns() => [.. Vertices().Select(vertex => vertex.Position.X).Distinct().Order()];
    private static float[] Rows() => [.. Vertices().Select(vertex => vertex.Position.Y).Distinct().Order()];

    private static (float, float, float, float) Bounds()
    {
        // With nothing drawn the arrays are empty and indexing them throws, so a test for an empty
        // mesh asks Vertices instead. Rounding to two places hides float noise.
        var (columns, rows) = (Columns(), Rows());
        return (MathF.Round(columns[0], 2), MathF.Round(rows[0], 2), MathF.Round(columns[^1], 2), MathF.Round(rows[^1], 2));
    }
}
