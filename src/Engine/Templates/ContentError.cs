namespace Engine;

/// <summary>An error in a content file.</summary>
/// <param name="Line">One-based; 0 refers to the whole file.</param>
public sealed record ContentError(string File, int Line, string Message)
{
    public override string ToString() => Line > 0 ? $"{File}:{Line}: {Message}" : $"{File}: {Message}";
}
