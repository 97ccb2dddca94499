namespace Brask;

/// <summary>A cached asset.</summary>
/// <param name="temporary">It is dropped when the game mode changes.</param>
public sealed record AssetInfo(object obj, bool temporary);
