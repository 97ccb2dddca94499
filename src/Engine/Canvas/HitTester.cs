namespace Engine;

/// <summary>Lets pointers reach the graphics of the canvas on its object. Without one a canvas is only looked at.</summary>
[NeedsRect]
public sealed class HitTester : Component;
