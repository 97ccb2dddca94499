namespace Engine;

/// <summary>What a camera clears before it draws.</summary>
public enum ClearMode
{
    /// <summary>Clears depth and fills with the background colour.</summary>
    Color,

    /// <summary>Clears only depth, so that earlier cameras' output stays behind.</summary>
    Depth,

    None,
}
