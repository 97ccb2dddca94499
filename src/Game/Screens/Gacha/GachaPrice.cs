using Brask.Client.Model;

namespace Brask.Sarvik.UI;

internal static class GachaPrice
{
    // In the order of content/sheets/recipes.xml.
    private static readonly List<string> items = ["item_lamp_oil", "item_splinter_fragment", "item_guest_light"];

    /// <summary>Neither currency nor items pay for it, as for the first call of all.</summary>
    public static bool IsFree(Product product) => product is { Price: 0, RecipeCosts.Count: 0 };

    /// <summary>Puts the picture of the item that pays for the product in place of the general one.</summary>
    public static string ShowItem(Product product, string price)
    {
        int index = product.RecipeCosts is [var cost] ? items.IndexOf(cost.Key) : -1;
        return index < 0 ? price : price.Replace(Const.INLINE_ICON_STACK, $"<sprite=\"recipes\" index={index}>");
    }
}
