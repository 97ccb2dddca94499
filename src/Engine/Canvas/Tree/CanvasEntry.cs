using System.Numerics;

namespace Engine;

/// <summary>A graphic together with the state it inherits from its ancestors.</summary>
internal struct CanvasEntry
{
    public Graphic Graphic;

    /// <summary>The transform from the graphic's rectangle to the canvas.</summary>
    public Matrix4x4 ToCanvas;

    /// <summary>The rectangle in its own space.</summary>
    public Area Area;

    public float Opacity;
    public ClipShape? Clip;

    /// <summary>Whether the ancestor groups allow pointer hits.</summary>
    public bool TakesHits;

    /// <summary>Neither rotated nor scaled, so its edges can snap to window pixels.</summary>
    public bool IsAxisAligned;
}
