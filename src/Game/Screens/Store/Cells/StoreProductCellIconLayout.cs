using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>Marks the icon layout of a store cell in its template. It does nothing itself.</summary>
public sealed class StoreProductCellIconLayout : Component;
