namespace Engine;

internal enum DrawStage
{
    /// <summary>Hides what lies behind.</summary>
    Solid,

    /// <summary>Lets shine through what lies behind.</summary>
    Clear,

    /// <summary>The interface, over everything.</summary>
    Canvas,
}
