using System.Globalization;
using Brask.Client;
using Brask.Client.Gamedata;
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

        string[] reference = refId.Split(':');
        if (Gamedata.Mercenaries.GetMercenaryDataByID(reference[0]) is not { } data)
            return;

        var config = new Config { MercenaryData = data, UserMercenary = CreatePreview(data, reference), Quantity = Math.Max(1, item.GetQuantity()) };
        if (onClick != null)
            config.OnClick = _ => Report(item, onClick);
        Init(config);
    }

    /// <param name="reference">The hero's id, its rarity and its stars. With two entries, the second is the stars.</param>
    private static UserMercenary CreatePreview(MercenaryData data, string[] reference) => new()
    {
        GID = data.ID,
        Level = 1,
        EvoId = reference.Length == 1 ? data.BaseEvoId : "evo_" + reference[Math.Min(2, reference.Length - 1)],
        Rarity = reference.Length > 2 && int.TryParse(reference[1], CultureInfo.InvariantCulture, out int rarity) ? rarity : data.MinRarity,
    };
}
