namespace Engine;

/// <summary>How the player finished writing.</summary>
public enum TextEnding
{
    /// <summary>With the Enter key.</summary>
    Submitted,

    /// <summary>By turning to something else.</summary>
    FocusLost,

    /// <summary>With the Escape key: the text is what it was before.</summary>
    Cancelled,
}
