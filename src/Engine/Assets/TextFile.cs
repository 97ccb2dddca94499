namespace Engine;

/// <summary>A text or JSON file as it stands: what it means is up to the game.</summary>
public sealed record TextFile(string Id, string Text);
