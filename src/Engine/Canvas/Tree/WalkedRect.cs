using System.Numerics;

namespace Engine;

/// <summary>What the last traversal recorded for a rectangle: its position and the ranges of its entries and clips.</summary>
internal struct WalkedRect
{
    /// <summary>The traversal's number. The record is stale unless this is the latest.</summary>
    public int Walk;

    public Vector3 Position;
    public int FirstEntry, EndEntry, FirstClip, EndClip;

    /// <summary>No ancestor is rotated or scaled, so an offset in the parent equals an offset in the canvas.</summary>
    public bool IsParentAxisAligned;

    /// <summary>It has moved since the traversal.</summary>
    public bool IsShifted;
}
