namespace Engine;

// Rendering one camera: the world, then image passes, then the UI.
internal static partial class Cameras
{
    private static readonly Comparison<DrawItem> drawOrder = static (a, b) =>
        a.SortKey.CompareTo(b.SortKey) is not 0 and int order ? order : a.Number.CompareTo(b.Number);

    /// <summary>The last offscreen scene texture. A camera that doesn't clear continues drawing into it.</summary>
    private static RenderTexture? lastScene;

    /// <summary>The camera that is drawing.</summary>
    private static Camera? current;

    /// <param name="Number">A tie-breaker that keeps the sort stable.</param>
    private readonly record struct DrawItem(IDrawable Drawable, DrawSortKey SortKey, int Number);

    /// <summary>Renders a camera at any time, even from a callback of another camera.</summary>
    public static void DrawNow(Camera camera)
    {
        var (into, pixels) = Painter.View;
        Draw(camera);
        Painter.BeginView(into, pixels, ClearFlags.None, default);
        if (current is { } outer)
            MeshPainter.BeginView(outer);
    }

    private static void Draw(Camera camera)
    {
        var outer = current;
        current = camera;
        camera.BeforeCull.Raise(camera);
        camera.UpdateFrustum();
        var seen = ListPool<DrawItem>.Rent();
        Collect(camera, seen);
        int world = 0;
        while (world < seen.Count && seen[world].SortKey.Stage != DrawStage.Canvas)
            world++;
        var passes = ListPool<ImagePass>.Rent();
        FindPasses(camera, passes);
        if (passes.Count > 0 || (world > 0 && camera.Target is null && Screen.NeedsOffscreenScene))
            DrawOffscreen(camera, seen, world, passes);
        else
            DrawDirect(camera, seen, world);
        Draw(seen, world, seen.Count, camera);
        camera.AfterDraw.Raise(camera);
        ListPool<ImagePass>.Return(passes);
        ListPool<DrawItem>.Return(seen);
        current = outer;
    }

    /// <summary>Sets the render target. Null means the viewport of the drawing camera, or else the window.</summary>
    public static void BindTarget(RenderTexture? texture)
    {
        if (texture is not null)
            Painter.BeginView(texture, texture.FullArea, ClearFlags.None, default);
        else if (current is { } camera)
            Painter.BeginView(camera.Target, camera.PixelArea, ClearFlags.None, default);
        else
            Painter.BeginView(null, new(default, Screen.Size), ClearFlags.None, default);
    }

    private static void DrawDirect(Camera camera, List<DrawItem> seen, int world)
    {
        Painter.BeginView(camera.Target, camera.PixelArea, Clears(camera.Clear), camera.Background);
        camera.BeforeDraw.Raise(camera);
        MeshPainter.BeginView(camera);
        Draw(seen, 0, world, camera);
    }

    /// <summary>Renders the world into a texture at the scene resolution, then copies it to the camera's viewport.</summary>
    private static void DrawOffscreen(Camera camera, List<DrawItem> seen, int world, List<ImagePass> passes)
    {
        var scene = BeginScene(camera);
        camera.BeforeDraw.Raise(camera);
        MeshPainter.BeginView(camera);
        Draw(seen, 0, world, camera);
        lastScene = scene;
        BindTarget(null);
        bool covers = camera.Clear == ClearMode.Color;
        for (int i = 0; i < passes.Count; i++)
        {
            // The last pass writes directly to the viewport, unless the result must be blended over it.
            bool isLast = i == passes.Count - 1 && covers;
            var next = isLast ? null : RenderTexture.Borrow(scene.Width, scene.Height);
            passes[i].Run(scene, next);
            if (isLast)
                return;
            scene = next!;
        }
        Painter.DrawFullScreen(scene, null, 0, covers);
    }

    private static RenderTexture BeginScene(Camera camera)
    {
        var size = camera.PixelArea.Size * (camera.Target is null ? Screen.SceneScale : 1);
        int width = Math.Max(1, (int)MathF.Round(size.X)), height = Math.Max(1, (int)MathF.Round(size.Y));
        bool goesOn = camera.Clear == ClearMode.None && lastScene is { } last && last.Width == width && last.Height == height;
        var scene = goesOn ? lastScene! : RenderTexture.Borrow(width, height, camera.Target is null ? Screen.Samples : 0);
        // Earlier cameras have drawn to the window already and show through transparent pixels.
        Painter.BeginView(
            scene, scene.FullArea, goesOn ? ClearFlags.Colors : ClearFlags.All, camera.Clear == ClearMode.Color ? camera.Background : Color.Clear);
        return scene;
    }

    private static void Collect(Camera? camera, List<DrawItem> seen)
    {
        for (int i = 0; i < drawables.Count; i++)
            if (drawables[i].GetSortKey(camera) is { } place)
                seen.Add(new(drawables[i], place, i));
        seen.Sort(drawOrder);
    }

    private static void DrawOverlay(Camera? camera)
    {
        var seen = ListPool<DrawItem>.Rent();
        Collect(camera, seen);
        Draw(seen, 0, seen.Count, camera);
        ListPool<DrawItem>.Return(seen);
    }

    private static void Draw(List<DrawItem> seen, int first, int end, Camera? camera)
    {
        for (int i = first; i < end; i++)
        {
            try
            {
                seen[i].Drawable.Draw(camera);
            }
            catch (Exception error)
            {
                Log.Error($"{seen[i].Drawable} can't be drawn", error);
            }
        }
    }

    private static void FindPasses(Camera camera, List<ImagePass> into)
    {
        camera.GetAll(into);
        for (int i = into.Count - 1; i >= 0; i--)
            if (!into[i].IsActive || !into[i].IsNeeded)
                into.RemoveAt(i);
    }

    private static ClearFlags Clears(ClearMode mode) => mode switch
    {
        ClearMode.Color => ClearFlags.All,
        ClearMode.Depth => ClearFlags.Depth,
        _ => ClearFlags.None,
    };
}
