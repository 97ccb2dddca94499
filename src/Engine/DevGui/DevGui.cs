using System.Numerics;

namespace Engine;

/// <summary>
/// An immediate-mode GUI for developer screens. Call it in every OnFrame; widgets that are no longer called disappear.
/// Sizes are window pixels and default to the size of the text.
/// </summary>
public static partial class DevGui
{
    private static readonly Color plate = Color.Parse("#23606AE6");

    private static readonly Stack<DevGroup> open = new();
    private static DevRoot? root;
    private static int frame = -1;

    // These are reset every frame.
    private static Color color, background;
    private static float fontSize;
    private static Align align;
    private static bool markup;

    /// <summary>The colour of the following text and lines in this frame.</summary>
    public static Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>The colour of the following buttons, fields and boxes in this frame.</summary>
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

    /// <summary>Lets tags work in the following texts. Text from outside needs <see cref="RichText.Quote"/>.</summary>
    public static bool Markup
    {
        get => markup;
        set => Set(ref markup, value);
    }

    /// <summary>Begins a column at a fixed position in the window.</summary>
    /// <param name="at">From the window's upper left corner.</param>
    public static void Area(Vector2 at, Vector2 size)
    {
        var area = Begin().Next(static parent => new DevArea(parent));
        area.Place(at, size);
        open.Push(area);
    }

    /// <summary>Begins a horizontal group.</summary>
    /// <param name="plate">Drawn behind the group, stretched to its size.</param>
    public static void Row(Vector2 size = default, Texture? plate = null) => Enter(static parent => new DevRow(parent), size).Plate = plate;

    /// <summary>Begins a vertical group.</summary>
    /// <inheritdoc cref="Row"/>
    public static void Column(Vector2 size = default, Texture? plate = null) => Enter(static parent => new DevColumn(parent), size).Plate = plate;

    /// <summary>Begins a scrollable column.</summary>
    /// <param name="scrolled">The scroll offset, to the right and down.</param>
    /// <returns>The new scroll offset.</returns>
    public static Vector2 Scroll(Vector2 scrolled, Vector2 size)
    {
        var scroll = Enter(static parent => new DevScroll(parent), size);
        return scroll.Show(scrolled);
    }

    /// <summary>Ends the innermost group.</summary>
    public static void End()
    {
        if (frame != Clock.Frame || open.Count < 2)
            throw new InvalidOperationException("End was called without an open group");
        open.Pop();
    }

    internal static void Start() => EngineHost.OnReset(Reset);

    /// <summary>Removes the widgets not used in this frame.</summary>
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
            color = Color.White;
            background = plate;
            fontSize = 16;
            align = Align.Left;
            markup = false;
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
