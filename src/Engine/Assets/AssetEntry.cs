namespace Engine;

/// <summary>Something in a bundle that can be loaded: a file, or a sprite that a sheet names.</summary>
/// <param name="Location">The file and line for messages.</param>
internal sealed record AssetEntry(AssetKey Key, string Location, Func<object> Load, bool InBackground);
