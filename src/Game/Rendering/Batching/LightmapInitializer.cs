using Engine;

namespace Brask;

/// <summary>Marks a level's root for the tool that bakes its lightmaps.</summary>
public sealed class LightmapInitializer : Component;
