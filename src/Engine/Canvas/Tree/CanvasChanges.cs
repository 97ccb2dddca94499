namespace Engine;

/// <summary>What a canvas has to bring up to date before it is drawn.</summary>
[Flags]
internal enum CanvasChanges
{
    None = 0,

    /// <summary>A graphic looks different where it stands.</summary>
    Appearance = 1,

    /// <summary>Something moved, came, went or changed its order.</summary>
    Hierarchy = 2,

    /// <summary>Groups and fitters may have to run.</summary>
    Layout = 4,

    All = Appearance | Hierarchy | Layout,
}
