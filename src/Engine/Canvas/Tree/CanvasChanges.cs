namespace Engine;

/// <summary>A canvas's dirty flags.</summary>
[Flags]
internal enum CanvasChanges
{
    None = 0,

    /// <summary>A graphic's mesh or material changed.</summary>
    Appearance = 1,

    /// <summary>Something moved, was added or removed, or changed order.</summary>
    Hierarchy = 2,

    /// <summary>Groups and fitters may have to run.</summary>
    Layout = 4,

    All = Appearance | Hierarchy | Layout,
}
