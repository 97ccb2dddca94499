/*
 * Checks what a camera draws in a frame: the order, what is left out, drawing inside another draw,
 * image passes, borrowed textures and allocations. Probes placed along z put their names into the
 * static Probe.Drawn when the camera asks for their mesh, and Host.Frame runs the frame that makes
 * it do so. The constructor empties that list, since it outlives the test instance.
 */
namespace Engine.Tests.Rendering;

public sealed class CameraPictureTests : HeadlessTest
{
    private static readonly Material clear = new("clear", Shader.Read("clear", "#pass one blend=alpha\n#vertex\n#fragment"));

    /// <summary>
    /// Stands at the origin and looks along positive z, so a probe's z is its distance.
    /// </summary>
    private readonly Camera camera = new SceneObject("eye").Add<Camera>();

    public CameraPictureTests() => Probe.Drawn.Clear();

    [Fact]
    public void Opaque_objects_are_drawn_front_to_back_then_transparent_ones_back_to_front()
    {
        // Stands farthest away, so sorting by distance alone would draw it first of the
        // transparent ones; the higher queue puts it last.
        var late = new Material("late", clear.Shader) { Queue = 1 };
        Probe.Make("clear near", new(0, 0, 5), clear);
        Probe.Make("late far", new(0, 0, 50), late);
        Probe.Make("solid far", new(0, 0, 30), Material.Scenery);
        Probe.Make("solid near", new(0, 0, 4), Material.Scenery);
        Probe.Make("clear far", new(0, 0, 40), clear);
        Host.Frame();
        Assert.Equal(["solid near", "solid far", "clear far", "clear near", "late far"], Probe.Drawn);
    }

    [Fact]
    public void Only_what_is_in_sight_and_on_a_layer_of_the_camera_is_drawn()
    {
        Probe.Make("behind", new(0, 0, -5), clear);
        Probe.Make("beside", new(30, 0, 5), clear);
        Probe.Make("too far", new(0, 0, 1500), clear);
        Probe.Make("half in sight", new(0, -3.5f, 5), clear);
        Probe.Make("hidden", new(0, 0, 5), clear).Object.Layer = 3;
        // Takes bit 3 out of the mask, so layer 3 is the one layer this camera leaves out.
        camera.LayerMask = ~(1 << 3);
        Host.Frame();
        Assert.Equal(["half in sight"], Probe.Drawn);
    }

    [Fact]
    public void A_camera_can_draw_at_once_even_while_another_one_draws()
    {
        Probe.Make("thing", new(0, 0, 5), clear);
        var mirror = new SceneObject("mirror").Add<Camera>();
        mirror.CopySettings(camera);
        (mirror.Target, mirror.Enabled) = (new RenderTexture(64, 32), false);
        Assert.Equal(2, mirror.Aspect);
        // The mirror is disabled, so DrawNow alone makes it draw; the list holds one name here.
        mirror.DrawNow();
        Assert.Equal(["thing"], Probe.Drawn);

        (RenderTexture?, Area) before = default, after = default;
        // Draws the mirror in the middle of the camera's own draw. The view must be the same
        // before and after, or the camera would go on into the mirror's texture.
        camera.BeforeDraw.Add(_ =>
        {
            before = Painter.View;
            mirror.DrawNow();
            after = Painter.View;
        });
        Host.Frame();
        // One from the first DrawNow, one from the nested one and one from the camera itself.
        Assert.Equal(["thing", "thing", "thing"], Probe.Drawn);
        Assert.Equal((null, new Area(default, Screen.Size)), before);
        Assert.Equal(before, after);
    }

    [Fact]
    public void Image_passes_form_a_chain_and_the_last_one_writes_to_the_cameras_target()
    {
        Probe.Make("thing", new(0, 0, 5), clear);
        var passes = new[] { camera.Object.Add<Pass>(), camera.Object.Add<Pass>(), camera.Object.Add<Pass>() };
        passes[1].Enabled = false;
        Host.Frame();
        Assert.Equal((1280, 720), (passes[0].From!.Width, passes[0].From!.Height));
        // A disabled pass is skipped, so the first pass hands its texture straight to the third,
        // which gets null, the screen, as its target.
        Assert.Null(passes[1].From);
        Assert.Same(passes[0].To, passes[2].From);
        Assert.Null(passes[2].To);

        // What lies behind has to shine through, so the passes can't write over it.
        camera.Clear = ClearMode.Depth;
        Host.Frame();
        Assert.NotNull(passes[2].To);
    }

    [Fact]
    public void Borrowed_textures_are_reused_in_the_next_frame_and_freed_when_unused()
    {
        var (first, second) = (RenderTexture.Borrow(64, 64), RenderTexture.Borrow(64, 64));
        Assert.NotSame(first, second);
        // Nothing gives the textures back by hand: the end of the frame makes them free to be
        // borrowed again.
        Host.Frame();
        Assert.Same(first, RenderTexture.Borrow(64, 64));
        for (int i = 0; i < 100; i++)
            Host.Frame();
        Assert.Equal(0, RenderTexturePool.Count);
    }

    [Fact]
    public void A_steady_frame_of_models_allocates_nothing()
    {
        Engine.Assets.Install(RepositoryFiles.ContentFolder);
        camera.Transform.WorldPosition = new(0, 1, -10);
        for (int i = 0; i < 5; i++)
            new SceneObject("hero").Add<Model>().Source = Engine.Assets.Load<Figure>("figures/heroes/runa");
        // Lets first-time work and growing buffers settle before the allocations are measured.
        for (int i = 0; i < 50; i++)
            Host.Frame();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++)
            Host.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Each figure's surface and ink, and all shadows on the ground together.
        Assert.Equal(11, Painter.LastFrame.Draws);
    }

    private sealed class Pass : ImagePass
    {
        public RenderTexture? From, To;

        protected override void Apply(RenderTexture from, RenderTexture? to)
        {
            (From, To) = (from, to);
            RenderTexture.Blit(from, to);
        }
    }
}
