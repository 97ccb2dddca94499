using System.Numerics;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;

namespace Brask.Sarvik.DevTools;

/// <summary>The controls of the set-up menu. Each fills a cell of the given size in pixels, so cells add up to the screen.</summary>
internal static class MenuWidgets
{
    /// <summary>Ends a row, column or scroll area at the end of its <c>using</c> block.</summary>
    public readonly struct Group : IDisposable
    {
        public void Dispose() => DevGui.End();
    }

    public static readonly Color White = Color.White, Green = Color.Parse("#8FE05A"), Red = Color.Parse("#FF7A68"),
        Yellow = Color.Parse("#FFD94A"), Cyan = Color.Parse("#6FE3F0"), Magenta = Color.Parse("#F39BF0"),
        Blue = Color.Parse("#86B4FF"), Orange = Color.Parse("#FFA040"), Rose = Color.Parse("#F0B4B4");

    // The gap that DevGui leaves between neighbours.
    private const float GAP = 4;

    private static readonly Color litPlate = Color.Parse("#2B5A64"), darkPlate = Color.Parse("#0D1B22"), disabledText = Color.Parse("#56757A");

    public static Group Row()
    {
        DevGui.Row();
        return default;
    }

    public static Group Column(float width = 0, float height = 0)
    {
        DevGui.Column(width > 0 ? new(width - GAP, height) : default);
        return default;
    }

    public static Group Scroll(ref Vector2 position, float width, float height)
    {
        position = DevGui.Scroll(position, Cell(width, height));
        return default;
    }

    /// <param name="lit">False gives the dark plate of a switch that is off.</param>
    public static bool DrawButton(string text, float width, float height, Color color, bool lit = true)
    {
        (DevGui.Color, DevGui.Background) = (color, lit ? litPlate : darkPlate);
        return DevGui.Button(text, Cell(width, height));
    }

    public static bool DrawStartButton(string text, bool enabled = true) => DrawButton(text, X, Y12, enabled ? Green : disabledText, enabled) && enabled;

    /// <summary>A button that is green while its switch is on.</summary>
    public static bool DrawSwitch(string text, float width, float height, bool on) => DrawButton(text, width, height, on ? Green : White);

    /// <summary>A label on a dark plate.</summary>
    public static void DrawTitle(string text, float width, float height, Color color) => DrawButton(text, width, height, color, lit: false);

    public static string DrawField(string text, float width, float height)
    {
        (DevGui.Color, DevGui.Background) = (White, darkPlate);
        return DevGui.Field(text, Cell(width, height));
    }

    public static bool DrawCollapseButton(bool collapsed) =>
        collapsed ^ DrawButton(collapsed ? "+" : "-", X12, Y24, collapsed ? Green : Red);

    /// <summary>A caption with "-" and "+" behind it, in one row.</summary>
    /// <returns>The value, clamped if it was changed.</returns>
    public static int DrawStepper(string caption, int value, int min, int max, float width, float buttonWidth, float height, Color color)
    {
        using var row = Row();
        DrawTitle(caption, width - 2 * buttonWidth, height, color);
        int step = (DrawButton("-", buttonWidth, height, color) ? -1 : 0) + (DrawButton("+", buttonWidth, height, color) ? 1 : 0);
        return step == 0 ? value : Math.Clamp(value + step, min, max);
    }

    /// <summary>The value, then "-" over "--" and "+" over "++". The double ones jump to the bounds.</summary>
    /// <returns>The value, clamped if it was changed.</returns>
    public static int DrawRange(string caption, int value, int min, int max, float width, float height)
    {
        DrawTitle(caption, width / 3, height, Yellow);
        int? wanted = DrawStack("-", value - 1, min);
        wanted = DrawStack("+", value + 1, max) ?? wanted;
        return wanted is { } changed ? Math.Clamp(changed, min, max) : value;

        int? DrawStack(string sign, int oneStep, int bound)
        {
            using var column = Column();
            bool step = DrawButton(sign, width / 3, height / 2, Yellow);
            return DrawButton(sign + sign, width / 3, height / 2, Yellow) ? bound : step ? oneStep : null;
        }
    }

    private static Vector2 Cell(float width, float height) => new(width - GAP, height - GAP);
}
