/*
 * Turns an item into a config and passes it to Init. An item whose game data has a RefId becomes
 * the hero made from that reference; without one, an inventory item becomes an empty card and
 * others go to the base method.
 */
using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

// Heroes that are offered as items: in stores, reward lists and the inventory.
public partial class UICharacterCardView
{
    public override void SetItem(IConsumable item, Action<IConsumable?>? onClick)
    {
        string refId = Gamedata.Items.FindByPK(item.GetID())?.RefId ?? "";
        if (refId.Length == 0)
        {
            if (item is InventoryItem)
                Init(new Config());
            else
                base.SetItem(item, onClick);
            return;
        }

        if (Client.Model.UserMercenary.GetMercenaryFromReference(refId) is not { } hero)
            return;
        // A quantity of zero or less counts as 1.
        var config = new Config { UserMercenary = hero, MercenaryData = hero.GetGameData(), Quantity = Math.Max(1, item.GetQuantity()) };
        if (onClick != null)
            config.OnClick = _ => Report(item, onClick);
        Init(config);
    }
}
