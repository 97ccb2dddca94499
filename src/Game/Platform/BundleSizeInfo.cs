/// <summary>
/// Pairs an id with a size and, as a record, compares by both.
/// </summary>
public sealed record BundleSizeInfo(string id = "", ulong bundleSize = 0);
