namespace Engine;

/// <summary>The startup options of the window.</summary>
public sealed record HostOptions
{
    /// <summary>The window title, and the name of the folder for settings and downloads.</summary>
    public required string Title { get; init; }

    /// <summary>Keeps settings and downloads instead of the user's folder of that name.</summary>
    public string? Folder { get; init; }

    /// <summary>Settings and downloads end with the window.</summary>
    public bool IsTemporary { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    /// <summary>Keeps that size also on a smaller display, as pictures need it.</summary>
    public bool KeepsSize { get; init; }

    /// <summary>Runs after the engine has started, before the first frame.</summary>
    public Action? Start { get; init; }
}
