namespace Engine;

/// <summary>Something wrong in a content file.</summary>
/// <param name="Line">From 1; 0 when the whole file is meant.</param>
public sealed record ContentError(string File, int Line, string Message)
{
    public override string ToString() => Line > 0 ? $"{File}:{Line}: {Message}" : $"{File}: {Message}";
}
