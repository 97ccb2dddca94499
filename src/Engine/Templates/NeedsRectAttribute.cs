namespace Engine;

/// <summary>Marks a component class whose objects are rectangles: its element in a template makes one, even as the root.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsRectAttribute : Attribute;
