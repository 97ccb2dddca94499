namespace Engine;

/// <summary>How something that was started came to its end.</summary>
public enum Ending
{
    /// <summary>It ran to its end.</summary>
    Finished,

    /// <summary>There was nothing to play.</summary>
    Skipped,

    /// <summary>Somebody stopped or replaced it.</summary>
    Stopped,

    /// <summary>Its host was destroyed or went inactive.</summary>
    Destroyed,

    Failed,
}
