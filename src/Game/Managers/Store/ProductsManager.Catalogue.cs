/*
 * Finds products and formats their prices from two views of one catalogue: a list in display order
 * and a dictionary by id. UpdateProducts replaces both together and may then insert copies of
 * variants into the list alone. Lookups by id can therefore return a product that is hidden from
 * its category, while the category filters see the copy shown in its place.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using UI;

// Lookups in the older catalogue, which is empty until GetStore has filled it.
public sealed partial class ProductsManager
{
    public const string SALE_SUFFIX = "_sale";

    private List<Product> products = [];
    /// <summary>
    /// Holds the first product of each id.
    /// </summary>
    private Dictionary<string, Product> productsById = [];

    public enum ProductCategory
    {
        /// <summary>
        /// The names are compared with Product.Category as text, so renaming a member breaks its
        /// filter.
        /// </summary>
        PRISM, GACHA, ESSENCE, SPECIALS, ITEMS, VAULT, OFFER, HIDDEN, PVP_CHEST, FREE_CHEST, SUBSCRIPTION, VIDEO_AD, EVENT_ROAD, STORE_CHEST, EVENT,
        TARGETED_OFFER, GUILD_OFFER, TICKETS,
    }

    /// <summary>
    /// A new list on each read, though its products are the catalogue's own.
    /// </summary>
    public List<Product> Products => GetDisplayProducts();

    public RotatingStore? RotatingStore { get; private set; }

    /// <summary>Without the real-money products whose price is unknown.</summary>
    public List<Product> GetDisplayProducts() => products.FindAll(product => !product.IsIAP() || product.ProductInfo != null);

    /// <summary>Prefers the product's sale variant.</summary>
    public Product? GetProductById(string? id) => productsById.GetValueOrDefault(id + SALE_SUFFIX) ?? GetOriginalProductById(id);

    /// <summary>
    /// A null or empty id gives null quietly; an unknown one is logged as an error.
    /// </summary>
    public Product? GetOriginalProductById(string? id) => string.IsNullOrEmpty(id) ? null : FindFirst([id], $"Product {id} does not exist");

    /// <summary>
    /// For "gems_sale" it returns "gems", and null for a product without the suffix.
    /// </summary>
    public Product? GetOriginalProduct(Product product) =>
        product.ID.EndsWith(SALE_SUFFIX, StringComparison.Ordinal) ? productsById.GetValueOrDefault(product.ID[..^SALE_SUFFIX.Length]) : null;

    /// <summary>
    /// The plain id wins, then "_split", "_split_a" and "_split_b".
    /// </summary>
    public Product? GetSplitProductById(string id) =>
        FindFirst([id, id + "_split", id + "_split_a", id + "_split_b"], $"Split product {id}_split does not exist");

    /// <summary>
    /// Searches the whole list, including hidden products and those without a price.
    /// </summary>
    public Product? FindProductByBundleId(string bundleId) => products.Find(product => product.ProductBundleId == bundleId);

    public List<Product> FilterByCategory(ProductCategory category) => GetDisplayProducts().FindAll(product => product.Category == category.ToString());

    public List<Product> GetSpecials() =>
        [.. FilterByCategory(ProductCategory.SPECIALS), .. OfferRewardsUtils.IsOfferRewardsEnabled() ? FilterByCategory(ProductCategory.VIDEO_AD) : []];

    public bool SpecialsExist() => GetSpecials().Count > 0;

    /// <summary>
    /// A balance equal to the price is enough. While the stats are missing the comparison is false.
    /// </summary>
    public bool UserCanBuy(Product product) =>
        product.Tokens?.Total > 0
        || product.Category == nameof(ProductCategory.VIDEO_AD)
        || (Consumables.IsCurrency(product.CurrencyType) && product.Price <= ServiceLocator.Require<IUserStatProvider>().UserStat?.GetCurrency(product.CurrencyType));

    /// <summary>
    /// Free tokens win over any price. The cast in the last arm picks the other overload; without
    /// it the method would call itself forever.
    /// </summary>
    public string FormatPrice(Product product) => product switch
    {
        { Tokens.Total: > 0 and var tokens } => $"{RecordContext.Current.Localize("ID_BUTTON_FREE")} ({tokens})",
        { CurrencyType: Consumables.Types.IN_APP_PURCHASE, ProductInfo: { } info } => info.price,
        _ => FormatPrice((IGenericProduct)product),
    };

    public string FormatPrice(IGenericProduct product)
    {
        var type = product.GenericProductCurrencyType;
        string price = product.GenericProductPrice.ToString(CultureInfo.InvariantCulture);
        if (Consumables.IsCurrency(type))
            return GameCurrency.FormatWithIcon(GameCurrency.ConsumableTypeToCurrencyType(type), product.GenericProductPrice);
        return type == Consumables.Types.IN_APP_PURCHASE ? $"${price} USD" : price;
    }

    /// <summary>
    /// The order of the ids is their priority. They must not be null, as the dictionary throws on a
    /// null key.
    /// </summary>
    private Product? FindFirst(string[] ids, string missingMessage)
    {
        var product = ids.Select(productsById.GetValueOrDefault).FirstOrDefault(found => found != null);
        if (product == null)
            LogManager.LogError(missingMessage);
        return product;
    }
}
