/*
 * Shows how many of the item named in itemId the player holds, with the key icon in front of the
 * number. SetKeyText asks InventoryManager afresh each time the widget is enabled and on each
 * inventory or tower update, so no count is stored here.
 */
using System.Globalization;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Counts the tower's keys in the top bar.</summary>
public sealed class PitOfDespairKeyWidget : UIComponentBase
{
    [Stored] private Label? text = null;
    [Stored] private string itemId = "pod_keys";
    [Stored] private string haveKeysFormat = Const.INLINE_ICON_POD_KEY + "{0}";

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_INVENTORY_UPDATED, SetKeyText);
        Listen(GameEventsConstants.ON_POD_UPDATED, SetKeyText);
    }

    protected override void OnEnable() => SetKeyText();

    private void SetKeyText() =>
        text.SafeSetText(string.Format(CultureInfo.InvariantCulture, haveKeysFormat, ServiceLocator.Require<InventoryManager>().GetQuantity(itemId)));
}
