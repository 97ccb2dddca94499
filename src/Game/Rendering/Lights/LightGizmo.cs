using Engine;

namespace Brask;

/// <summary>Marks an object as a light for level tools.</summary>
public sealed class LightGizmo : Component;
