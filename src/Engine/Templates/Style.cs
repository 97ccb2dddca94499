namespace Engine;

/// <summary>A named set of attributes, which may build on another.</summary>
internal sealed record Style(string Name, string? Base, List<SetAttribute> Settings, ContentError At);
