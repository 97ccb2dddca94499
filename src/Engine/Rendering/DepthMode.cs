namespace Engine;

internal enum DepthMode
{
    /// <summary>Tests and writes depth.</summary>
    Write,

    /// <summary>Tests depth without writing it.</summary>
    Test,

    None,
}
