using Engine;

namespace Brask.Sarvik;

/// <summary>Sets the resolution at which the scene is drawn.</summary>
public sealed class ResolutionManager : Component;
