namespace Engine;

/// <summary>The unparsed content of a text or JSON file.</summary>
public sealed record TextFile(string Id, string Text);
