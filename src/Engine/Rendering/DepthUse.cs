namespace Engine;

internal enum DepthUse
{
    /// <summary>Hidden by what is nearer, and hides what is farther.</summary>
    Write,

    /// <summary>Hidden by what is nearer.</summary>
    Test,

    None,
}
