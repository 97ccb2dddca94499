namespace Engine;

/// <summary>How the program's window starts.</summary>
public sealed record HostOptions
{
    public string Title { get; init; } = "";

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Runs once the engine stands, before the first frame.</summary>
    public Action? Start { get; init; }
}
