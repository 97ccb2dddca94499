/*
 * Builds the template and icon paths that the store's views load, by joining folder constants with
 * a category, position, size or layout name. Where a variant may be missing, the method asks
 * UIPrefabsManager whether it exists and falls back to a general template; the other methods
 * return the joined path unchecked. The class keeps no state, so the answers depend on the
 * arguments and on which prefabs exist.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

/// <summary>The store's template paths.</summary>
public static partial class StoreHelper
{
    public const string STORE_TAB_VIEWS_DIR = Const.STORE_DIR + "TabViews/";
    public const string STORE_TAB_BUTTONS_DIR = Const.STORE_DIR + "TabButtons/";
    public const string STORE_PRODUCT_CELL_DIR = Const.STORE_CELL_DIR;
    public const string STORE_WIDGETS_DIR = Const.STORE_DIR + "StoreWidgets/";
    public const string STORE_CHECKOUT_SCREENS_DIR = Const.STORE_DIR + "Checkout/";
    public const string STORE_PRODUCT_SPECIALS_LAYOUT_CELL = STORE_PRODUCT_CELL_DIR + "StoreCell_specials";
    /// <summary>
    /// The suffix that follows is a size letter code and then the product's own ending, as
    /// FindSpecialCell receives it.
    /// </summary>
    public const string STORE_PRODUCT_SPECIALS_CELL_PREFIX = STORE_PRODUCT_CELL_DIR + "StoreCell_specials_";
    public const string STORE_WIDGET_TAG_PREFAB = STORE_WIDGETS_DIR + "StoreTag";
    public const string STORE_WIDGET_ICON_PREFAB = STORE_WIDGETS_DIR + "StoreIcon";
    public const string STORE_WIDGET_TAG_TIMER_PREFAB = STORE_WIDGETS_DIR + "StoreTimerTag";
    public const string STORE_WIDGET_ICONS_LAYOUT_PREFIX = STORE_WIDGETS_DIR + "StoreIconLayout_";
    /// <summary>
    /// Has no bundle in front, unlike the results of GetProductIconPath, which adds it.
    /// </summary>
    public const string DEFAULT_PRODUCT_ICON = ICONS_PREFIX + "product_default";
    public const string STORE_SPECIALS_CHECKOUT_SCREEN_PREFAB = STORE_CHECKOUT_SCREENS_DIR + "StoreSpecialCheckout";
    public const string STORE_GENERIC_CHECKOUT_SCREEN_PREFAB = STORE_CHECKOUT_SCREENS_DIR + "StoreGenericCheckout";
    public const string STORE_SHIELD_CHECKOUT_SCREEN_PREFAB = STORE_CHECKOUT_SCREENS_DIR + "StoreShieldCheckout";
    public const string STORE_NO_FUNDS_POPUP_PREFAB = Const.STORE_DIR + "4.5_NotEnoughCurrency";
    public const string STORE_PURCHASE_SUCCESSFUL_CALLOUT = Const.STORE_DIR + "PurchaseCompleteCallout";
    public const string STORE_PURCHASE_ERROR_CALLOUT = Const.GLOBAL_DIR + "ErrorTextCallout";

    /// <summary>
    /// A format string: the caller fills {0} with the time.
    /// </summary>
    public const string TIMER_FORMAT = Const.INLINE_ICON_TIME + " {0}";

    private const string ICONS_PREFIX = Const.COMMON_ICONS_DIR + "Store/pf_icon_store_";
    /// <summary>
    /// A layout with this name is chosen by the number of icons instead of being a template name
    /// itself.
    /// </summary>
    private const string LAYOUT_BY_ICON_COUNT = "dynamic";

    public static string GetTabPrefabPathForCategory(string category) => FindForCategory(STORE_TAB_VIEWS_DIR + "StoreTab", category);

    public static string GetButtonPrefabPathForCategory(string category) => FindForCategory(STORE_TAB_BUTTONS_DIR + "StoreTabBtn", category);

    /// <summary>
    /// Unlike the tab and its button, the icon isn't checked for existence, so each category passed
    /// in needs its own.
    /// </summary>
    public static string GetButtonIconPathForCategory(string category) => ICONS_PREFIX + category.ToLowerInvariant();

    public static string GetTagIconPath(TagConfig tag) => ICONS_PREFIX + "tag_" + tag.GetColor();

    /// <summary>
    /// The enum member's name becomes the ending in lower case, so renaming a member of Position
    /// also changes the path that is looked up.
    /// </summary>
    public static string GetTagPathForPosition(StoreTagController.Position position) =>
        $"{STORE_WIDGET_TAG_PREFAB}_{position.ToString().ToLowerInvariant()}";

    public static string GetTimerTagPathForPosition(StoreTimerTagController.Position position) =>
        $"{STORE_WIDGET_TAG_TIMER_PREFAB}_{position.ToString().ToLowerInvariant()}";

    /// <param name="size">How many cells of the grid the tile covers.</param>
    public static string GetSpecialCellSuffixForSize(int size) => size switch
    {
        2 => "m",
        4 => "l",
        8 => "xl",
        _ => "s",
    };

    /// <summary>
    /// Size 4 with the ending "_gold" asks for "l_gold". If that doesn't exist, the plain "s" tile
    /// is used, whatever the size. A product without a special config has size 0 and an empty
    /// ending, which gives "s" at once.
    /// </summary>
    public static string GetSpecialCellPathForStoreProduct(StoreProduct product) =>
        FindSpecialCell(GetSpecialCellSuffixForSize(product.SpecialCellSize) + product.SpecialCell, "s");

    /// <summary>For the checkout, where a tile of any size has the whole window.</summary>
    public static string GetLargestSpecialCellPath(StoreProduct product) => FindSpecialCell("xl" + product.SpecialCell, "xl");

    /// <returns>Null for a product that names no layout.</returns>
    public static string? GetIconLayoutPath(StoreProduct product)
    {
        if (!product.UseLayout)
            return null;
        // UseLayout has just ruled out null and empty.
        string layout = product.GetIconsLayout()!;
        // With the dynamic layout, three icons give a path ending in "StoreIconLayout_3"; another
        // name is taken as a template directly in the widgets folder.
        return layout == LAYOUT_BY_ICON_COUNT ? STORE_WIDGET_ICONS_LAYOUT_PREFIX + product.GetIconCount() : STORE_WIDGETS_DIR + layout;
    }

    public static string GetIconTemplatePath(IconConfig icon) => icon.GetDirectory() + icon.GetTemplateName();

    /// <param name="path">Below the folder of common icons, or the address of an image in the web.</param>
    /// <returns>A path with its bundle, or the address. An icon that doesn't exist gives the default one.</returns>
    public static string GetProductIconPath(string path)
    {
        // Web addresses, https included, and the empty path go back unchanged, since neither has a
        // prefab to look for.
        if (path.Length == 0 || path.StartsWith("http", StringComparison.Ordinal))
            return path;
        string full = Const.UI_BUNDLE + Const.COMMON_ICONS_DIR + path;
        // Existence is checked under the remapped bundle, but the path returned is the one before
        // remapping.
        return UIPrefabsManager.PrefabExists(AssetManager.GetRemapBundle(full)) ? full : Const.UI_BUNDLE + DEFAULT_PRODUCT_ICON;
    }

    /// <summary>
    /// Only the wanted suffix is checked; the template of the default suffix has to exist.
    /// </summary>
    private static string FindSpecialCell(string suffix, string defaultSuffix) => STORE_PRODUCT_SPECIALS_CELL_PREFIX
        + (UIPrefabsManager.UIPrefabExists(STORE_PRODUCT_SPECIALS_CELL_PREFIX + suffix) ? suffix : defaultSuffix);

    private static string FindForCategory(string path, string category)
    {
        // The category "PVP" turns "StoreTab" into "StoreTab_pvp"; without such a prefab the bare
        // path serves as the shared template.
        string own = $"{path}_{category.ToLowerInvariant()}";
        return UIPrefabsManager.UIPrefabExists(own) ? own : path;
    }
}
