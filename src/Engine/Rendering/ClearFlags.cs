namespace Engine;

/// <summary>What is wiped out before something is drawn.</summary>
[Flags]
internal enum ClearFlags
{
    None = 0,
    Colors = 1,
    Depth = 2,
    All = Colors | Depth,
}
