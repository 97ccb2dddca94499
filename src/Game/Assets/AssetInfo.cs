namespace Brask;

/// <summary>An asset that the asset manager remembers.</summary>
/// <param name="temporary">Until the game mode changes.</param>
public sealed record AssetInfo(object obj, bool temporary);
