using System.Numerics;

namespace Engine;

/// <summary>
/// Screens for developers. Whoever wants one says in every OnFrame what stands there, and what isn't said any more is
/// gone; buttons and fields answer in the same call. Sizes are window pixels; where one is left out, the text decides.
/// </summary>
public static partial class DevGui
{
    private static readonly Color plate = Color.Parse("#23606AE6");

    private static readonly Stack<DevGroup> open = new();
    private static DevRoot? root;
    private static int frame = -1;

    // Back to these with every frame.
    private static Color color, background;
    private static float fontSize;
    private static Align align;

    /// <summary>Of the letters and lines that follow in this frame.</summary>
    public static Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>Of the buttons, fields and boxes that follow in this frame.</summary>
    public static Color Background
    {
        get => background;
        set => Set(ref background, value);
    }

    public static float FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value);
    }

    public static Align Align
    {
        get => align;
        set => Set(ref align, value);
    }

    /// <summary>Begins a place of its own on the window, in which things stand one below the other.</summary>
    /// <param name="at">From the window's upper left corner.</param>
    public static void Area(Vector2 at, Vector2 size)
    {
        var area = Begin().Next(static parent => new DevArea(parent));
        area.Place(at, size);
        open.Push(area);
    }

    /// <summary>Begins things side by side.</summary>
    public static void Row(Vector2 size = default) => Enter(static parent => new DevRow(parent), size);

    /// <summary>Begins things one below the other.</summary>
    public static void Column(Vector2 size = default) => Enter(static parent => new DevColumn(parent), size);

    /// <summary>Begins a column of which only a part is in view.</summary>
    /// <param name="scrolled">How far, to the right and downwards.</param>
    /// <returns>How far the player has scrolled it now.</returns>
    public static Vector2 Scroll(Vector2 scrolled, Vector2 size)
    {
        var scroll = Enter(static parent => new DevScroll(parent), size);
        return scroll.Show(scrolled);
    }

    /// <summary>Ends what was begun last.</summary>
    public static void End()
    {
        if (frame != Clock.Frame || open.Count < 2)
            throw new InvalidOperationException("Nothing is open that could be ended");
        open.Pop();
    }

    internal static void Start() => EngineHost.OnReset(Reset);

    /// <summary>Takes away what wasn't said in this frame.</summary>
    internal static void RemoveUnused(DevRoot root)
    {
        if (frame == Clock.Frame)
            root.Parts.Trim();
        else
            root.Object.Destroy();
    }

    private static DevGroup Begin()
    {
        if (frame != Clock.Frame)
        {
            frame = Clock.Frame;
            (color, background, fontSize, align) = (Color.White, plate, 16, Align.Left);
            root = root.Live() ?? DevRoot.Make();
            open.Clear();
            open.Push(root.Parts);
            root.Restart();
        }
        return open.Peek();
    }

    private static void Set<T>(ref T setting, T value)
    {
        Begin();
        setting = value;
    }

    private static T Enter<T>(Func<SceneObject, T> make, Vector2 size) where T : DevGroup
    {
        var group = Begin().Next(make);
        group.Size = size;
        open.Push(group);
        return group;
    }

    private static void Reset()
    {
        open.Clear();
        (root, frame) = (null, -1);
    }
}
