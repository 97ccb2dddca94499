namespace Engine;

/// <summary>The drawing step of a frame: one camera after another, then what lies over the whole window.</summary>
internal static class Cameras
{
    private static readonly List<Camera> cameras = [];
    private static readonly List<IDrawn> things = [];
    private static readonly List<Seen> seen = [];
    private static readonly Comparison<Seen> byPlace = static (a, b) =>
        a.Place.CompareTo(b.Place) is not 0 and int order ? order : a.Number.CompareTo(b.Number);

    private static bool isOrdered;

    /// <param name="Number">Keeps equals in the order in which they were added.</param>
    private readonly record struct Seen(IDrawn Thing, DrawPlace Place, int Number);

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

    public static void Add(IDrawn thing) => things.Add(thing);

    public static void Remove(IDrawn thing) => things.Remove(thing);

    private static void Draw()
    {
        if (!isOrdered)
            Order();
        Painter.BeginFrame();
        MeshPainter.BeginFrame();
        for (int i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            camera.BeforeCull.Raise(camera);
            Painter.BeginView(camera.Pixels, camera.Clear, camera.Background);
            camera.BeforeDraw.Raise(camera);
            MeshPainter.BeginView(camera);
            DrawSeen(camera);
            camera.AfterDraw.Raise(camera);
        }
        Painter.BeginView(new(default, Screen.Size), ClearMode.Nothing, default);
        DrawSeen(null);
    }

    private static void DrawSeen(Camera? camera)
    {
        seen.Clear();
        for (int i = 0; i < things.Count; i++)
            if (things[i].PlaceFor(camera) is { } place)
                seen.Add(new(things[i], place, i));
        seen.Sort(byPlace);
        foreach (var (thing, _, _) in seen)
        {
            try
            {
                thing.Draw(camera);
            }
            catch (Exception error)
            {
                Log.Error($"{thing} can't be drawn", error);
            }
        }
    }

    private static void Order()
    {
        var ordered = cameras.OrderBy(camera => camera.Depth).ToList();
        cameras.Clear();
        cameras.AddRange(ordered);
        isOrdered = true;
    }

    private static void Reset()
    {
        cameras.Clear();
        things.Clear();
        seen.Clear();
    }
}
