namespace Engine;

/// <summary>An inner object's attribute that can be set on a use of the template, by the name it has there.</summary>
internal sealed record OpenAttribute(string Name, int[] IndexPath, string Attribute);
