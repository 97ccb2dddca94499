/*
 * Fills the text and button of an empty page with one feature, taken from the first category, so
 * the list must have at least one. For the tab Other that is CURRENCY, which leads to the Store.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Stands on an empty page of the inventory and leads to where such things are found.</summary>
public sealed class InventoryEmptyWidget : UIComponentBase
{
    [Stored] private Label _Text = null!;
    [Stored] private ButtonBaseController _Button = null!;
    [Stored] private GoToFeatureComponent _GoToFeature = null!;

    public void Init(InventoryTabsController.TabName tab, List<InventoryCategory> categories)
    {
        var feature = InventoryHelper.GetFeatureToLootInventoryCategory(categories[0]);
        string label = LocalizeText(SarvikFeatureNavigation.GetFeatureLocId(feature));
        _Text.Text = LocalizeText("ID_INVENTORY_EMPTY_FORMAT", LocalizeText("ID_HEADER_INVENTORY_TAB_" + tab.ToString().ToUpperInvariant()), label);
        _Button.SetText(label);
        _GoToFeature.SetFeature(feature, null);
    }
}
