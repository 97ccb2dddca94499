namespace Brask.Pellam.UI.Store;

/// <summary>A product as the store shows it.</summary>
public sealed class StoreProduct
{
    public string Category = "";
    public string NameLoc = "";
    public string DescLoc = "";
}
