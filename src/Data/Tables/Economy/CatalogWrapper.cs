/*
 * Holds the product catalog and searches it by product id.
 */
namespace Brask.Client.Gamedata;

public sealed class CatalogWrapper : BaseGameData<CatalogData, string>
{
    /// <summary>
    /// Compares case-sensitively; the first match wins, null if there is none.
    /// </summary>
    public CatalogData? FindByProductId(string productId) => Items.Find(product => product.ProductId == productId);
}
