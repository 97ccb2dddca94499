namespace Engine;

/// <summary>A translation key, or other text for the player, as a template wrote it.</summary>
public sealed record AuthoredText(string File, int Line, string Text);
