namespace Engine;

internal enum DrawStage
{
    /// <summary>Hides what lies behind.</summary>
    Opaque,

    /// <summary>Lets shine through what lies behind.</summary>
    Transparent,

    /// <summary>The interface, over everything.</summary>
    Canvas,
}
