namespace Engine;

/// <summary>Enables pointer events for the canvas on its object.</summary>
[NeedsRect]
public sealed class HitTester : Component;
