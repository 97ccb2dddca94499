namespace Engine;

/// <summary>How text editing ended.</summary>
public enum TextEnding
{
    /// <summary>The player pressed Enter.</summary>
    Submitted,

    FocusLost,

    /// <summary>The player pressed Escape, which restored the previous text.</summary>
    Cancelled,
}
