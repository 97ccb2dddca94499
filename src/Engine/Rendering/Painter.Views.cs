using System.Numerics;
using Raylib_cs;

namespace Engine;

// Where it is drawn: the window or a texture, and which part of it.
internal static partial class Painter
{
    private static RenderTexture? target;
    private static Area viewArea;

    /// <summary>What is drawn next in a canvas must not be hidden by what was drawn so far.</summary>
    private static bool graphicsOnTop;

    /// <summary>As the graphics chip counts: from the lower edge of what is drawn into.</summary>
    private static PixelRect viewport;

    /// <summary>Textures hold their upper row first, so what is drawn into them stands on its head.</summary>
    public static bool IsFlipped => target is not null;

    /// <summary>Turns over what is drawn into a texture.</summary>
    private static Matrix4x4 FlipMatrix => IsFlipped ? Matrix4x4.CreateScale(1, -1, 1) : Matrix4x4.Identity;

    /// <summary>For whoever draws elsewhere in between, and has to come back.</summary>
    public static (RenderTexture? Into, Area Pixels) View => (target, viewArea);

    /// <summary>What follows goes into these pixels of the texture, or of the window.</summary>
    public static void BeginView(RenderTexture? into, in Area pixels, ClearFlags clearing, Color background)
    {
        graphicsOnTop = true;
        viewArea = pixels;
        if (!GameWindow.IsOpen)
        {
            target = into;
            return;
        }
        if (into != target)
        {
            target?.Resolve();
            if (into is null)
                Rlgl.DisableFramebuffer();
            else
                into.Bind();
            target = into;
        }
        int x = (int)MathF.Round(pixels.Min.X), y = (int)MathF.Round(pixels.Min.Y);
        int width = (int)MathF.Round(pixels.Max.X) - x, height = (int)MathF.Round(pixels.Max.Y) - y;
        if (into is not null)
            y = into.Height - y - height;
        Rlgl.Viewport(x, y, width, height);
        viewport = new(x, y, width, height);
        if (clearing != ClearFlags.None)
            Clear(clearing, background);
    }

    /// <summary>Lets models in a canvas stand over its graphics and over the world. Several of one canvas hide each other as usual.</summary>
    public static void ClearDepthOverGraphics()
    {
        if (!graphicsOnTop)
            return;
        graphicsOnTop = false;
        if (GameWindow.IsOpen)
            Clear(ClearFlags.Depth, default);
    }

    /// <summary>Must be told when a framebuffer was bound past it.</summary>
    public static void Forget(RenderTexture texture)
    {
        if (target == texture)
            target = null;
    }

    private static void Clear(ClearFlags clearing, Color background)
    {
        bool withColor = (clearing & ClearFlags.Colors) != 0;
        if ((clearing & ClearFlags.Depth) != 0)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(viewport.X, viewport.Y, viewport.Width, viewport.Height);
        Rlgl.ColorMask(withColor, withColor, withColor, withColor);
        Color32 color = background;
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
