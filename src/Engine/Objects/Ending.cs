namespace Engine;

/// <summary>How an operation ended.</summary>
public enum Ending
{
    /// <summary>It ran to its end.</summary>
    Finished,

    /// <summary>There was nothing to play.</summary>
    Skipped,

    /// <summary>It was stopped or replaced.</summary>
    Stopped,

    /// <summary>Its host was destroyed or went inactive.</summary>
    Destroyed,

    Failed,
}
