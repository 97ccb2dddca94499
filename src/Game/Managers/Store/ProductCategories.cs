/*
 * Names the product categories as the strings that IStoreManager takes.
 */
namespace Brask.Pellam.Managers;

public static class ProductCategories
{
    public const string SPECIALS = "SPECIALS";
    public const string CURRENCY = "CURRENCY";
    public const string PVP = "PVP";
    public const string GUILD = "GUILD";
    public const string GACHA = "GACHA";
    public const string ROTATING = "ROTATING";
    /// <summary>
    /// The value is singular, so compare with the constant.
    /// </summary>
    public const string CONSUMABLES = "CONSUMABLE";
}
