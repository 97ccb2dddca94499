using System.Numerics;
using Raylib_cs;

namespace Engine;

// Where it is drawn: the window or a texture, and which part of it.
internal static partial class Painter
{
    private static RenderTexture? target;

    /// <summary>Textures hold their upper row first, so what is drawn into them stands on its head.</summary>
    public static bool IsTurnedOver => target is not null;

    /// <summary>Turns over what is drawn into a texture.</summary>
    private static Matrix4x4 Upright => IsTurnedOver ? Matrix4x4.CreateScale(1, -1, 1) : Matrix4x4.Identity;

    /// <summary>What follows goes into these pixels of the texture, or of the window.</summary>
    public static void BeginView(RenderTexture? into, in Area pixels, Clearing clearing, Color background)
    {
        if (!GameWindow.IsOpen)
        {
            target = into;
            return;
        }
        if (into != target)
        {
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
        if (clearing == Clearing.Nothing)
            return;
        bool withColor = (clearing & Clearing.Colors) != 0;
        if ((clearing & Clearing.Depth) != 0)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, width, height);
        Rlgl.ColorMask(withColor, withColor, withColor, withColor);
        Color32 color = background;
        Rlgl.ClearColor(color.R, color.G, color.B, color.A);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Must be told when a framebuffer was bound past it.</summary>
    public static void Forget(RenderTexture texture)
    {
        if (target == texture)
            target = null;
    }
}
