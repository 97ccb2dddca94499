using System.Numerics;

namespace Engine;

/// <summary>The only road from a canvas to the graphics chip.</summary>
internal static class Painter
{
    /// <summary>Draw calls since the frame began, counted without a window too.</summary>
    public static int Draws { get; private set; }

    /// <param name="toClip">From the mesh's space to the view's cube, for row vectors as in System.Numerics.</param>
    /// <param name="clip">Nothing is drawn outside these window pixels.</param>
    public static void Draw(UIMesh mesh, in Matrix4x4 toClip, in PixelRect? clip)
    {
        foreach (var span in mesh.Spans)
            if (span.IndexCount > 0)
                Draws++;
    }
}
