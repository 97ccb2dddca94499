/*
 * Checks single pixels, or whole frames, of small scenes drawn in a real window: render textures,
 * image passes, shadows, particles and a second window's drawing. Each test gives EngineWindow.Run
 * steps that build a scene and capture it, with the assertions inside the capture's callback. The
 * helpers supply the common pieces, above all a view that is red above and blue below, which shows
 * at once whether something is upside down or swapped.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Brask.Tests.Window;

/// <summary>What the headless tests can only count is drawn here with real OpenGL.</summary>
[Collection(nameof(EngineWindow))]
public sealed class RenderingTests : IDisposable
{
    /// <summary>
    /// Reading the texel as bgra turns red into blue and back, so two passes cancel each other out.
    /// </summary>
    private const string SWAP_RED_AND_BLUE = """
        #picture
        vec4 paint(vec4 texel, vec4 tint, vec2 place) { return texel.bgra; }
        """;

    private static readonly Color red = new(1, 0, 0), blue = new(0, 0, 1);

    private readonly EngineWindow window = new();

    public void Dispose() => window.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void A_render_texture_shows_its_camera_upright_in_a_canvas(int samples)
    {
        window.Run(Steps);

        IEnumerator<Wait> Steps()
        {
            AddRedOverBlue().Target = new(128, 128, samples);
            var image = new SceneObject("image", AddCanvas()).Add<RawImage>();
            (image.Texture, image.Rect.SizeDelta) = (Scenes.All<Camera>()[0].Target, new(400));
            // The image is 400 wide around the centre (640, 360), so it covers 440 to 840 across
            // and 160 to 560 down. Rows 260 and 460 lie in its upper and lower half, and column
            // 100 lies outside, where nothing is drawn.
            yield return Wait.For(EngineWindow.Capture(frame =>
                Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Black], [frame.GetPixel(640, 260), frame.GetPixel(640, 460), frame.GetPixel(100, 260)])));
        }
    }

    [Theory]
    [InlineData(1, "#0000FF", "#FF0000")]
    [InlineData(2, "#FF0000", "#0000FF")]
    public void Image_passes_change_the_world_in_turn_and_leave_the_canvas_alone(int passes, string top, string bottom)
    {
        window.Run(Steps);

        IEnumerator<Wait> Steps()
        {
            var camera = AddRedOverBlue();
            // Each component is a pass of its own, applied to the result of the one before.
            for (int i = 0; i < passes; i++)
                camera.Object.Add<SwapPass>();
            var image = new SceneObject("image", AddCanvas(camera)).Add<Image>();
            (image.Color, image.Rect.SizeDelta) = (red, new(50));
            // Row 350 lies in the small image, which covers 335 to 385. With one pass the world
            // behind it is blue there, so red proves that the canvas was spared.
            yield return Wait.For(EngineWindow.Capture(frame =>
                Assert.Equal([SKColor.Parse(top), SKColor.Parse(bottom), SKColors.Red], [frame.GetPixel(640, 100), frame.GetPixel(640, 620), frame.GetPixel(640, 350)])));
        }
    }

    [Fact]
    public void A_shadow_map_darkens_the_ground_behind_a_caster_only()
    {
        window.Run(Steps);

        static IEnumerator<Wait> Steps()
        {
            var camera = new SceneObject("camera").Add<Camera>();
            AddQuad(new(0, 0, 10), 20, Color.White, Material.Scenery);
            // The light shines along (1, 0, 1). From this caster's centre, three steps lead to (1,
            // 2, 10) on the ground, the shaded point; the lit one leads back to (-2, -2, 7), where
            // nothing stands.
            AddQuad(new(-2, 2, 7), 0.7f, Color.White, Material.Scenery);
            var sun = new SceneObject("sun").Add<Light>();
            sun.Transform.WorldPosition = new(0, 0, 8);
            sun.Transform.LookAt(new(1, 0, 9));
            Vector3 shaded = camera.WorldToScreen(new(1, 2, 10)), lit = camera.WorldToScreen(new(1, -2, 10));
            SKColor before = default;
            // Taken before there is a shadow map. The ground is lit evenly, so this colour also
            // serves as the measure for the lit point.
            yield return Wait.For(EngineWindow.Capture(frame => before = At(frame, shaded)));

            sun.Object.Add<ShadowMap>();
            yield return Wait.For(EngineWindow.Capture(frame =>
            {
                Assert.Equal(before, At(frame, lit));
                // At least 30 darker than before, but not black: a shadow dims the ground and
                // doesn't blot it out.
                Assert.InRange(At(frame, shaded).Red, 1, before.Red - 30);
            }));

            // Screen positions count y from the bottom and the bitmap's rows count from the top,
            // hence the subtraction.
            static SKColor At(SKBitmap frame, Vector3 pixel) => frame.GetPixel((int)pixel.X, frame.Height - (int)pixel.Y);
        }
    }

    [Fact]
    public void Particles_in_a_canvas_cover_its_graphics_but_not_a_higher_canvas()
    {
        window.Run(Steps);

        static IEnumerator<Wait> Steps()
        {
            var canvas = AddCanvas(new SceneObject("camera").Add<Camera>());
            var effect = new SceneObject("effect", canvas).Add<Particles>();
            (effect.Source, effect.Transform.LocalScale, effect.PlaybackSpeed) = (Assets.Load<EffectFile>("effects/aura"), new(200), 0);
            // With a playback speed of 0 the effect stays at this moment, however long the frames
            // take.
            effect.Simulate(0.6f);
            var cover = new SceneObject("cover", canvas).Add<Image>();
            cover.Color = blue;
            cover.Rect.StretchOverParent();
            // Pixels that aren't blue belong to the particles. The lower bound shows that they are
            // drawn over the cover although it was added later, the upper one that the cover fills
            // most of the 1280 pixels' width.
            yield return Wait.For(EngineWindow.Capture(frame => Assert.InRange(frame.Pixels.Count(pixel => pixel != SKColors.Blue), 2000, 300_000)));

            // Gives the cover a canvas of its own that sorts above the first, so now not one pixel
            // of the particles may show.
            var above = cover.Object.Add<Canvas>();
            (above.OverrideSorting, above.SortOrder) = (true, 1);
            yield return Wait.For(EngineWindow.Capture(frame => Assert.DoesNotContain(frame.Pixels, pixel => pixel != SKColors.Blue)));
        }
    }

    /// <summary>OpenGL reuses its ids in a new context, so what the first window leaves behind must not free or use them.</summary>
    [Fact]
    public void A_second_window_draws_like_the_first()
    {
        var frames = new List<byte[]>();
        window.Run(Steps);
        window.Run(Steps);
        Assert.True(frames[0].AsSpan().SequenceEqual(frames[1]));

        IEnumerator<Wait> Steps()
        {
            var canvas = AddCanvas(AddRedOverBlue());
            new SceneObject("glass", canvas).Add<Image>().Color = Color.White.WithAlpha(0.5f);
            new SceneObject("text", canvas).Add<Label>().Text = "Again";
            yield return Wait.Frame;
            // In the second run, this gives leftovers of the first window their chance to do harm
            // before the picture is taken.
            yield return Wait.For(Assets.ReleaseUnused());
            yield return Wait.For(EngineWindow.Capture(frame => frames.Add(frame.Bytes)));
        }
    }

    /// <summary>Adds a camera that sees red in the upper half of its view and blue in the lower.</summary>
    private static Camera AddRedOverBlue()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Background = blue;
        // The square reaches from y = 0 to y = 100. Its lower edge is level with the camera, so it
        // ends exactly at the middle of the view, and the background fills the rest.
        AddQuad(new(0, 50, 20), 50, red, Material.Effect);
        return camera;
    }

    /// <summary>Adds a square that faces the origin along z.</summary>
    private static void AddQuad(Vector3 center, float halfSize, Color color, Material material)
    {
        var mesh = new Mesh();
        // The corners go round the edge in the order in which AddQuad names them; the normal
        // points back towards a camera at the origin.
        foreach (var corner in (Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
            mesh.Add(new() { Position = center + new Vector3(corner * halfSize, 0), Normal = -Vector3.UnitZ, Color = color });
        mesh.AddQuad(0, 1, 2, 3);
        var renderer = new SceneObject("quad").Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials) = (mesh, [material]);
    }

    /// <summary>
    /// Without a camera the canvas doesn't depend on one, which the render texture's test needs,
    /// since its only camera draws into the texture.
    /// </summary>
    private static SceneObject AddCanvas(Camera? camera = null)
    {
        var canvas = new SceneObject("canvas", rect: true).Add<Canvas>();
        (canvas.Camera, canvas.PlaneDistance) = (camera, 10);
        return canvas.Object;
    }

    private sealed class SwapPass : ImagePass
    {
        private readonly Material material = new("swap", Shader.Read("swap", SWAP_RED_AND_BLUE));

        protected override void Apply(RenderTexture from, RenderTexture? to) => RenderTexture.Blit(from, to, material);
    }
}
