/*
 * Fills the header and description labels from a consumable or a store product, each through its
 * own Init that ends in Show. A null argument changes nothing, so the texts shown before stay.
 */
using Brask.Client;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The name and description of an item or store product.</summary>
public sealed class ItemInfoController : UIComponentBase
{
    [Stored] private Label? _Header = null;
    [Stored] private Label? _Subheader = null;
    [Stored] private Label? _Description = null;

    public void Init(IConsumable? consumable)
    {
        if (consumable != null)
            Show(consumable.GetLocalizedName(), consumable.GetLocalizedDescription());
    }

    public void Init(StoreProduct? product)
    {
        if (product != null)
            Show(product.NameLoc, product.DescLoc);
    }

    private void Show(string name, string description)
    {
        _Header.SafeSetText(LocalizeText(name));
        // Neither source supplies a text for the subheader, so it is hidden each time.
        _Subheader.SafeSetActive(false);
        _Description.SafeSetText(LocalizeText(description));
    }
}
