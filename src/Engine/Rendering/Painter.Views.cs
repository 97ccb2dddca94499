using System.Numerics;
using Raylib_cs;

namespace Engine;

// Where it is drawn: the window or a texture, and which part of it.
internal static partial class Painter
{
    private static RenderTexture? target;
    private static Area place;

    /// <summary>What is drawn next in a canvas must not be hidden by what was drawn so far.</summary>
    private static bool graphicsOnTop;

    /// <summary>As the graphics chip counts: from the lower edge of what is drawn into.</summary>
    private static PixelRect view;

    /// <summary>Textures hold their upper row first, so what is drawn into them stands on its head.</summary>
    public static bool IsTurnedOver => target is not null;

    /// <summary>Turns over what is drawn into a texture.</summary>
    private static Matrix4x4 Upright => IsTurnedOver ? Matrix4x4.CreateScale(1, -1, 1) : Matrix4x4.Identity;

    /// <summary>For whoever draws elsewhere in between, and has to come back.</summary>
    public static (RenderTexture? Into, Area Pixels) View => (target, place);

    /// <summary>What follows goes into these pixels of the texture, or of the window.</summary>
    public static void BeginView(RenderTexture? into, in Area pixels, Clearing clearing, Color background)
    {
        graphicsOnTop = true;
        place = pixels;
        if (!GameWindow.IsOpen)
        {
            target = into;
            return;
        }
        if (into != target)
        {
            target?.Finish();
            if (into is null)
                Rlgl.DisableFramebuffer();
            else
                into.Begin();
            target = into;
        }
        int x = (int)MathF.Round(pixels.Min.X), y = (int)MathF.Round(pixels.Min.Y);
        int width = (int)MathF.Round(pixels.Max.X) - x, height = (int)MathF.Round(pixels.Max.Y) - y;
        if (into is not null)
            y = into.Height - y - height;
        Rlgl.Viewport(x, y, width, height);
        view = new(x, y, width, height);
        if (clearing != Clearing.Nothing)
            Clear(clearing, background);
    }

    /// <summary>Lets models in a canvas stand over its graphics and over the world. Several of one canvas hide each other as usual.</summary>
    public static void ClearDepthOverGraphics()
    {
        if (!graphicsOnTop)
            return;
        graphicsOnTop = false;
        if (GameWindow.IsOpen)
            Clear(Clearing.Depth, default);
    }

    /// <summary>Must be told when a framebuffer was bound past it.</summary>
    public static void Forget(RenderTexture texture)
    {
        if (target == texture)
            target = null;
    }

    private static void Clear(Clearing clearing, Color background)
    {
        bool withColor = (clearing & Clearing.Colors) != 0;
        if ((clearing & Clearing.Depth) != 0)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(view.X, view.Y, view.Width, view.Height);
        Rlgl.ColorMask(withColor, withColor, withColor, withColor);
        Color32 color = background;
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
