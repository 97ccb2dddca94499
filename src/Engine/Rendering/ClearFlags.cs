namespace Engine;

/// <summary>The buffers to clear before drawing.</summary>
[Flags]
internal enum ClearFlags
{
    None = 0,
    Colors = 1,
    Depth = 2,
    All = Colors | Depth,
}
