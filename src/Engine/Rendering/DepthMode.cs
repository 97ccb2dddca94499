namespace Engine;

internal enum DepthMode
{
    /// <summary>Hidden by what is nearer, and hides what is farther.</summary>
    Write,

    /// <summary>Hidden by what is nearer.</summary>
    Test,

    None,
}
