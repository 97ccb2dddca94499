using System.Numerics;

namespace Engine;

/// <summary>A graphic in its canvas, with all that it inherits from above.</summary>
internal struct CanvasEntry
{
    public Graphic Graphic;

    /// <summary>From the graphic's rectangle to the canvas.</summary>
    public Matrix4x4 ToCanvas;

    /// <summary>The rectangle in its own space.</summary>
    public Area Area;

    public float Opacity;
    public ClipShape? Clip;

    /// <summary>Whether pointers find it, were it for the groups above.</summary>
    public bool TakesHits;

    /// <summary>Neither turned nor scaled, so its edges can lie on whole window pixels.</summary>
    public bool IsAxisAligned;
}
