using System.Globalization;
using System.Numerics;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>
/// <see cref="DevGui"/> in fractions of the screen, so that a debug screen looks the same at any resolution. Every
/// group is ended by the method of the same name with an X in front.
/// </summary>
public static class DebugGUI
{
    // Pixels that a control leaves free of its share.
    private const float MARGIN = 4;

    public static void Area(float w = 1, float h = 1, float x = 0, float y = 0) => DevGui.Area(ToPixels(x, y), ToPixels(w, h));

    public static void XArea() => DevGui.End();

    public static void H() => DevGui.Row();

    public static void XH() => DevGui.End();

    public static void V() => DevGui.Column();

    public static void XV() => DevGui.End();

    public static void Center()
    {
        DevGui.FlexibleSpace();
        H();
        DevGui.FlexibleSpace();
        V();
    }

    public static void XCenter()
    {
        XV();
        DevGui.FlexibleSpace();
        XH();
        DevGui.FlexibleSpace();
    }

    public static void Box(float w, float h, float x, float y, Color color)
    {
        Area(w, h, x, y);
        SmallBox(w, h, color);
        XArea();
    }

    public static void SmallBox(float w, float h, Color color)
    {
        var before = DevGui.Background;
        DevGui.Background = color;
        DevGui.Box(ToPixels(w, h));
        DevGui.Background = before;
    }

    /// <returns>The new scroll position.</returns>
    public static Vector2 ScrollArea(float w, float h, Vector2 scrollPosition) => DevGui.Scroll(scrollPosition, ControlSize(w, h));

    public static void XScroll() => DevGui.End();

    public static void Indent(Action draw, float indent)
    {
        H();
        DevGui.Space(Math.Max(0, indent * Screen.Size.X - MARGIN));
        V();
        draw();
        XV();
        XH();
    }

    public static bool Button(string text, float w, float h) => DevGui.Button(text, ControlSize(w, h));

    /// <returns>True in every frame in which it is held.</returns>
    public static bool RepeatButton(string text, float w, float h) => DevGui.RepeatButton(text, ControlSize(w, h));

    public static string TextBox(string text, float w, float h)
    {
        DevGui.Align = Align.Center;
        string edited = DevGui.Field(text, ControlSize(w, h));
        DevGui.Align = Align.Left;
        return edited;
    }

    /// <returns>The given value while the text is no integer.</returns>
    public static int IntBox(int value, float w, float h) =>
        int.TryParse(TextBox(value.ToString(CultureInfo.InvariantCulture), w, h), CultureInfo.InvariantCulture, out int edited) ? edited : value;

    public static void Label(string text, float w, float h) => DevGui.Label(text, ControlSize(w, h));

    public static void Label(int value, float w, float h) => Label(value.ToString(CultureInfo.InvariantCulture), w, h);

    private static Vector2 ToPixels(float w, float h) => new(w * Screen.Size.X, h * Screen.Size.Y);

    private static Vector2 ControlSize(float w, float h) => ToPixels(w, h) - new Vector2(MARGIN);
}
