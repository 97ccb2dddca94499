namespace Brask.Pellam.UI.Store;

/// <summary>A product as the store shows it.</summary>
public sealed class StoreProduct
{
    public StoreProduct(Client.Model.UserProduct? product = null)
    {
    }

    public string SpecialCell = "";
    public string Category = "";
    public string NameLoc = "";
    public string DescLoc = "";
}
