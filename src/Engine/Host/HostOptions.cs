namespace Engine;

/// <summary>How the program's window starts.</summary>
public sealed record HostOptions
{
    /// <summary>Stands above the window and names the folder that keeps settings and downloads.</summary>
    public required string Title { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Runs once the engine stands, before the first frame.</summary>
    public Action? Start { get; init; }
}
