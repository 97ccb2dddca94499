namespace Engine;

/// <summary>The key of the asset cache. It includes the type, since one file may be loaded as a sprite and as a texture.</summary>
internal readonly record struct AssetKey(string Id, Type Type);
