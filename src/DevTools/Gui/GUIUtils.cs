/*
 * Wraps DevGui's groups and colours for developer screens and supplies single-colour textures as
 * backgrounds. Methods that begin a group need their matching end method, or the layout stays
 * open. The saved background colour and the texture cache are static, so all callers share them.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Brask.Pellam;

/// <summary>Layouts, colours and textures for developer screens.</summary>
public static partial class GUIUtils
{
    public const int RGB_CYCLE_COUNT = 18;

    private static readonly Dictionary<string, Texture> _texDict = [];
    /// <summary>
    /// Holds a single colour, so pairs of SetBgColor and RestoreBgColor can't be nested: an inner
    /// SetBgColor overwrites what the outer one saved. ColorButton uses the pair too and therefore
    /// doesn't belong inside one.
    /// </summary>
    private static Color bgColor;

    public static bool Item(string itemName)
    {
        // The row only shows the name. The result is false in every case.
        DevGui.Row();
        DevGui.Label(itemName);
        DevGui.End();
        return false;
    }

    public static void DrawHorizontalLabelPair(string label, string text, int labelWidth, int textWidth, int height)
    {
        DevGui.Row();
        DevGui.Label(label, new(labelWidth, height));
        DevGui.Label(text, new(textWidth, height));
        DevGui.End();
    }

    public static void DrawHorizontalLabelPair(string label, float text, int labelWidth, int textWidth, int height) =>
        DrawHorizontalLabelPair(label, text.ToString(CultureInfo.InvariantCulture), labelWidth, textWidth, height);

    public static void SetColor(Color color) => DevGui.Color = color;

    /// <summary>Until <see cref="RestoreBgColor"/>.</summary>
    public static void SetBgColor(Color color) => (bgColor, DevGui.Background) = (DevGui.Background, color);

    public static void RestoreBgColor() => DevGui.Background = bgColor;

    /// <returns>Whether it was clicked.</returns>
    public static bool ColorButton(string label, Color color, Vector2 size = default)
    {
        SetBgColor(color);
        bool isClicked = DevGui.Button(label, size);
        RestoreBgColor();
        return isClicked;
    }

    public static void BeginHorizontalIndent(int px)
    {
        // Opens two groups, the row that holds the space and the column beside it, which is why
        // EndHorizontalIndent ends two.
        DevGui.Row();
        DevGui.Space(px);
        DevGui.Column();
    }

    public static void EndHorizontalIndent()
    {
        DevGui.End();
        DevGui.End();
    }

    /// <summary>Text after it is white.</summary>
    public static void LayoutLabel(string label, int fontSize, Color? color = null)
    {
        // Only the font size is put back afterwards. The previous text colour is not kept.
        float before = DevGui.FontSize;
        (DevGui.FontSize, DevGui.Color) = (fontSize, color ?? Color.White);
        DevGui.Label(label);
        (DevGui.FontSize, DevGui.Color) = (before, Color.White);
    }

    public static Texture MakeTexture(int width, int height, Color color)
    {
        var texture = new Texture(width, height);
        // The colour is multiplied by its alpha beforehand: red at alpha 0.5 becomes (0.5, 0, 0,
        // 0.5), while an opaque colour stays as it is.
        Color32 pixel = new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        // Four bytes for each pixel, in the order red, green, blue, alpha.
        byte[] pixels = new byte[width * height * 4];
        for (int i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (pixel.R, pixel.G, pixel.B, pixel.A);
        texture.Write(pixels);
        return texture;
    }

    /// <returns>One pixel of the colour, the same texture until <see cref="ClearBgTexs"/>.</returns>
    public static Texture MakeTex(Color color)
    {
        // The key holds the four parts as given, so colours that differ only in alpha get separate
        // textures.
        string key = string.Create(CultureInfo.InvariantCulture, $"{color.R}_{color.G}_{color.B}_{color.A}");
        return _texDict.TryGetValue(key, out var texture) ? texture : _texDict[key] = MakeTexture(1, 1, color);
    }

    public static void BeginBackgroundColor(Color color, Vector2 size = default) => DevGui.Column(size, MakeTex(color));

    public static void EndBackgroundColor() => DevGui.End();

    public static void BeginBackgroundColorHorizontal(Color color, Vector2 size = default) => DevGui.Row(size, MakeTex(color));

    public static void EndBackgroundColorHorizontal() => DevGui.End();

    /// <summary>
    /// Textures already handed out are not touched. The next MakeTex of a colour builds a new one.
    /// </summary>
    public static void ClearBgTexs() => _texDict.Clear();

    /// <summary>A colour of the wheel from red over green and blue. The index wraps around; a negative one is red.</summary>
    public static Color RGBCycle(int index)
    {
        // Index 18 is red again, like 0.
        int step = index < 0 ? 0 : index % RGB_CYCLE_COUNT;
        // All three parts follow the same curve, shifted by a third of the 18 steps. Step 0 gives
        // (1, 0, 0), step 3 yellow (1, 1, 0), step 6 green (0, 1, 0) and step 12 blue (0, 0, 1).
        return new(Share(step), Share(step + 12), Share(step + 6));

        // The red part: full for three steps on each side of red, then falling.
        static float Share(int step) => Math.Min(step % RGB_CYCLE_COUNT, RGB_CYCLE_COUNT - (step % RGB_CYCLE_COUNT)) switch
        {
            <= 3 => 1,
            4 => 0.667f,
            5 => 0.333f,
            _ => 0,
        };
    }

    public static Color RGBCycle(int index, float amount)
    {
        // An amount of 0 gives black, 1 the colour itself.
        var color = RGBCycle(index);
        return new(color.R * amount, color.G * amount, color.B * amount);
    }
}
