namespace Engine;

/// <summary>What tells loaded assets apart: a file may be loaded as a sprite and as a texture.</summary>
internal readonly record struct AssetKey(string Id, Type Type);
