namespace Engine;

/// <summary>An inner object's attribute that a template exposes to its users, under this name.</summary>
internal sealed record OpenAttribute(string Name, int[] IndexPath, string Attribute);
