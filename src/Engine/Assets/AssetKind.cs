/*
 * Ties an extension and a result type to the loader that AssetKinds.Find picks for them.
 */
namespace Engine;

internal sealed record AssetKind(string Extension, Type Type, Func<AssetFile, object> Load, bool InBackground);
