using System.Numerics;
using Raylib_cs;

namespace Engine;

// The render target and viewport.
internal static partial class Painter
{
    private static RenderTexture? target;
    private static Area viewArea;

    /// <summary>UI was drawn since depth was last cleared, so the next model in a canvas must clear it.</summary>
    private static bool graphicsOnTop;

    /// <summary>In OpenGL's coordinates, from the bottom of the target.</summary>
    private static PixelRect viewport;

    /// <summary>Textures store their top row first, so rendering into one is flipped vertically.</summary>
    public static bool IsFlipped => target is not null;

    /// <summary>Flips y when rendering into a texture.</summary>
    private static Matrix4x4 FlipMatrix => IsFlipped ? Matrix4x4.CreateScale(1, -1, 1) : Matrix4x4.Identity;

    /// <summary>The current target and viewport, for restoring them later.</summary>
    public static (RenderTexture? Into, Area Pixels) View => (target, viewArea);

    /// <summary>Sets the target (null for the window) and the viewport.</summary>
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

    /// <summary>
    /// Clears depth, so that models in a canvas draw over its graphics and the world, but still occlude each other.
    /// </summary>
    public static void ClearDepthOverGraphics()
    {
        if (!graphicsOnTop)
            return;
        graphicsOnTop = false;
        if (GameWindow.IsOpen)
            Clear(ClearFlags.Depth, default);
    }

    /// <summary>Call when the texture's framebuffer is deleted or unbound directly.</summary>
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
