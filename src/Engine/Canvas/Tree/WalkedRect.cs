using System.Numerics;

namespace Engine;

/// <summary>What the last walk found at a rectangle: where it stood, and which entries and clips lie at and below it.</summary>
internal struct WalkedRect
{
    /// <summary>Which walk it was. Whoever was not in the latest has no part in it.</summary>
    public int Walk;

    public Vector3 Position;
    public int FirstEntry, EndEntry, FirstClip, EndClip;

    /// <summary>Nothing above it is turned or scaled, so a way in its parent is the same way in the canvas.</summary>
    public bool IsParentAxisAligned;

    /// <summary>It has moved since.</summary>
    public bool IsShifted;
}
