namespace Engine;

/// <summary>What a camera wipes out before it draws.</summary>
public enum ClearMode
{
    /// <summary>All, with its background colour.</summary>
    Color,

    /// <summary>Only the distances: what cameras before it drew stays, and lies behind.</summary>
    Depth,

    None,
}
