/*
 * Holds the registered cameras and drawables, which every camera and the overlay share. Start
 * hooks Draw into the frame loop. Adding a camera or calling OrderChanged only marks the order
 * stale, and the next Draw sorts before rendering.
 */
namespace Engine;

/// <summary>The frame's drawing step: each camera in turn, then the overlay canvases.</summary>
internal static partial class Cameras
{
    private static readonly SnapshotList<Camera> cameras = new();
    private static readonly List<IDrawable> drawables = [];
    private static bool isOrdered;

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Draw, Draw);
        EngineHost.OnReset(Reset);
    }

    public static void Add(Camera camera)
    {
        cameras.Add(camera);
        isOrdered = false;
    }

    public static void Remove(Camera camera) => cameras.Remove(camera);

    public static void OrderChanged()
    {
        isOrdered = false;
        Canvases.OrderChanged();
    }

    /// <summary>
    /// Ties in sort key are drawn in registration order, as the list index is the tie-breaker.
    /// </summary>
    public static void Add(IDrawable item) => drawables.Add(item);

    public static void Remove(IDrawable item) => drawables.Remove(item);

    private static void Draw()
    {
        if (!isOrdered)
            Order();
        Painter.BeginFrame();
        MeshPainter.BeginFrame();
        RenderTexturePool.Trim();
        // Otherwise the first camera with ClearMode.None could continue in the previous frame's
        // image.
        lastScene = null;
        ShadowMap.DrawCurrent();
        // A callback may disable cameras, even its own; the others still draw.
        foreach (var camera in cameras)
            if (camera.IsActive)
                Draw(camera);
        // The last camera may have left its own target or viewport bound.
        Painter.BeginView(null, new(default, Screen.Size), ClearFlags.None, default);
        DrawOverlay(null);
    }

    private static void Order()
    {
        // OrderBy is stable: depths 1, 0, 1 draw as second, first, third.
        var ordered = cameras.OrderBy(camera => camera.Depth).ToList();
        cameras.Clear();
        foreach (var camera in ordered)
            cameras.Add(camera);
        isOrdered = true;
    }

    private static void Reset()
    {
        cameras.Clear();
        drawables.Clear();
        lastScene = null;
        RenderTexturePool.Reset();
    }
}
