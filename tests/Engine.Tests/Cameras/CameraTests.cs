/*
 * Checks a camera's conversions between screen, view and world, and the order in which cameras
 * draw. The constructor turns and shifts the shared camera and gives it only a quarter of the
 * window, so a mistake in any axis or in the viewport's offset shows up in the numbers. The
 * drawing tests add a second camera and record what the hooks and a drawable report during
 * Host.Frame.
 */
using System.Numerics;

namespace Engine.Tests.Cameras;

public sealed class CameraTests : HeadlessTest
{
    private readonly Camera camera = new SceneObject("eye").Add<Camera>();

    public CameraTests()
    {
        camera.Transform.WorldPosition = new(3, 5, -10);
        camera.Transform.WorldEuler = new(20, 75, 10);
        camera.Viewport = new(new(0.5f, 0), new(1, 0.5f));
    }

    [Fact]
    public void Screen_view_and_world_coordinates_convert_into_each_other()
    {
        var pixel = new Vector3(700, 100, 12);
        var world = camera.ScreenToWorld(pixel);
        // The third coordinate is the depth along the camera's forward axis, not the straight
        // distance from the eye.
        Assert.Equal(12, Vector3.Dot(world - camera.Transform.WorldPosition, camera.Transform.Forward), 0.001f);
        AssertNear(pixel, camera.WorldToScreen(world));
        // The viewport begins at x = 640 and y = 0 and measures 640 by 360 pixels, so pixel (700,
        // 100) is about (0.094, 0.278) in view coordinates, which run from 0 to 1 across it.
        AssertNear(new((700 - 640) / 640f, 100 / 360f, 12), camera.WorldToView(world));

        var ray = camera.RayThrough(new(700, 100));
        AssertNear(Vector3.Normalize(world - camera.Transform.WorldPosition), ray.Direction);
        AssertNear(camera.Transform.WorldPosition + camera.Transform.Forward * 7, camera.ViewToWorld(new(0.5f, 0.5f, 7)));
    }

    [Fact]
    public void Points_to_the_right_and_above_appear_to_the_right_and_above()
    {
        var place = camera.Transform;
        var seen = camera.WorldToView(place.WorldPosition + place.Forward * 5 + place.Right + place.Up);
        Assert.True(seen.X > 0.5f && seen.Y > 0.5f);
        // The graphics chip's cube: near is −1, far is 1.
        foreach (var (distance, depth) in ((float, float)[])[(camera.Near, -1), (camera.Far, 1)])
        {
            // Vectors are rows here, so the view comes before the projection. Dividing by W gives
            // the depth in the cube.
            var clip = Vector4.Transform(place.WorldPosition + place.Forward * distance, camera.View * camera.Projection);
            Assert.Equal(depth, clip.Z / clip.W, 0.001f);
        }
    }

    [Fact]
    public void A_camera_disabled_while_drawing_does_not_keep_the_next_one_from_drawing()
    {
        var window = new SceneObject("window").Add<Camera>();
        window.Depth = 1;
        int pictures = 0;
        window.AfterDraw.Add(_ => pictures++);
        // The camera disables itself during the first frame, while the cameras are being drawn.
        // The other must still draw in that frame and the next, which makes two pictures.
        camera.AfterDraw.Add(once => once.Enabled = false);
        Host.Frame();
        Host.Frame();
        Assert.Equal(2, pictures);
    }

    [Fact]
    public void Cameras_draw_by_depth_with_their_hooks_in_order()
    {
        var events = new List<string>();
        var other = new SceneObject("late").Add<Camera>();
        (other.Depth, camera.Depth) = (1, 2);
        foreach (var (name, eye) in ((string, Camera)[])[("world", other), ("map", camera)])
        {
            eye.BeforeCull.Add(_ => events.Add($"{name} cull"));
            eye.BeforeDraw.Add(_ => events.Add($"{name} draw"));
            eye.AfterDraw.Add(_ => events.Add($"{name} done"));
        }
        Engine.Cameras.Add(new Painted(events));
        Host.Frame();
        // The lower depth draws first, although that camera was created later. After all cameras
        // the drawable is painted once more without one, for the window itself.
        Assert.Equal(["world cull", "world draw", "paint late", "world done", "map cull", "map draw", "paint eye", "map done", "paint window"], events);

        events.Clear();
        other.Enabled = false;
        Host.Frame();
        // A disabled camera calls none of its hooks, while the window's own pass remains.
        Assert.Equal(["map cull", "map draw", "paint eye", "map done", "paint window"], events);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"{actual} instead of {expected}");

    private sealed class Painted(List<string> events) : IDrawable
    {
        /// <summary>
        /// The key is given for a null camera too, which is what gets it painted in the window's
        /// pass.
        /// </summary>
        public DrawSortKey? GetSortKey(Camera? camera) => new(DrawStage.Opaque);

        public void Draw(Camera? camera) => events.Add($"paint {camera?.Object.Name ?? "window"}");
    }
}
