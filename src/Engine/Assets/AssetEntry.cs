namespace Engine;

/// <summary>A loadable item in a bundle: a file, or a sprite declared in a sheet.</summary>
/// <param name="Location">The file and line for messages.</param>
internal sealed record AssetEntry(AssetKey Key, string Location, Func<object> Load, bool InBackground);
