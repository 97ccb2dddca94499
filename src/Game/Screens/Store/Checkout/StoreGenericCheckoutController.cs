/*
 * Opens a window for one product, shows what the player owns of it and carries out the purchase.
 * Open picks the prefab and calls Init, which fills the product view with this window as its
 * listener, so a press on the buy button arrives in OnClickBuy. That checks whether the product
 * can be bought, hands it to the store controller and passes the result to OnOutcome, which
 * subclasses override to decide when the window closes.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a product in detail before it is bought.</summary>
public class StoreGenericCheckoutController : SarvikWindowController, IStoreProductCellListener
{
    [Stored] private SceneObject? _CombatTopbar = null;
    [Stored] private StoreProductCellController _ProductView = null!;

    [Stored] private TalismanStatSummaryWidget? _TalismanInfoController = null;

    /// <summary>What the player has of it already.</summary>
    [Stored] private Label _InventoryAmountText = null!;

    private StoreController store = null!;
    /// <summary>
    /// True from the press until the store reports a result, so a second press can't start another
    /// purchase.
    /// </summary>
    private bool isBuying;

    protected StoreProduct Product { get; private set; } = null!;

    private static IStoreManager Manager => ServiceLocator.Require<IStoreManager>();

    /// <returns>Null when it can't be opened.</returns>
    public static StoreGenericCheckoutController? Open(StoreProduct product, StoreController store)
    {
        // Shields and modifiers share a prefab, since both show a time.
        string path = product.ConsumableType is Consumables.Types.CASTLE_SHIELD or Consumables.Types.MODIFIER
            ? StoreHelper.STORE_SHIELD_CHECKOUT_SCREEN_PREFAB
            : StoreHelper.STORE_GENERIC_CHECKOUT_SCREEN_PREFAB;
        var checkout = WindowsManager.Open<StoreGenericCheckoutController>(path, UILayer.POPUP);
        checkout?.Init(product, store);
        return checkout;
    }

    public virtual void Init(StoreProduct product, StoreController store)
    {
        (Product, this.store) = (product, store);
        // Taken before the product view borrows its parts, and held until the window is destroyed,
        // so the pools outlast the store screen if that closes first.
        this.DisposeOnDestroy(ServiceLocator.Require<IStorePoolProvider>().KeepPools());
        _CombatTopbar.SafeSetActive(NeedsOwnTopBar);
        _ProductView.Init(product, this);
        _InventoryAmountText.Text = GetOwnedText();
        bool isTalisman = product.ConsumableType == Consumables.Types.TALISMAN;
        _TalismanInfoController.SafeSetActive(isTalisman);
        if (isTalisman)
            _TalismanInfoController?.Init(new() { Talisman = Talisman.GetTalismanDrop(product.Consumable!.GetID()) });
        ShowWhetherPurchasable();
        // The store's data can change while the window is open, so the button's look is worked out
        // again on each update.
        store.OnStoreUpdated.Add(ShowWhetherPurchasable);
    }

    public void OnClickBuy(IStoreProductCell cell)
    {
        if (isBuying || IsClosing)
            return;
        // The button can be pressed even when it looks disabled; this is where such a press ends,
        // with the reason shown to the player.
        if (!Manager.IsProductPurchasable(Product.PurchaseId, out string reason))
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText(reason));
            return;
        }

        isBuying = true;
        store.BuyProduct(Product, result =>
        {
            isBuying = false;
            // The result may arrive after the window has gone, and then there is nothing left to
            // close or update.
            if (!Destroyed)
                OnOutcome(result);
        });
    }

    /// <summary>
    /// Closes on any result, NoFunds included, unless a subclass decides otherwise.
    /// </summary>
    protected virtual void OnOutcome(StoreController.StorePurchaseResult result) => Close();

    /// <summary>It stays pressable, so that a press tells why not.</summary>
    private void ShowWhetherPurchasable() => _ProductView.BuyButton?.LooksDisabled = !Manager.IsProductPurchasable(Product.PurchaseId, out _);

    private string GetOwnedText()
    {
        var inventory = ServiceLocator.Require<InventoryManager>();
        if (Product.Id.Contains("_fragment") && Product.Icons is { Count: > 0 } icons)
        {
            // Currencies among the icons are skipped, and the last of the others is counted: for a
            // currency, a fragment and another currency, it is the fragment. If there are only
            // currencies, the amount shown is 0.
            string? fragment = icons.FindLast(icon => GameCurrency.GetCurrencyForGamedataId(icon.Id) == GameCurrency.Type.None)?.Id;
            return LocalizeText("ID_STORE_FRAGMENT_AMOUNT_TEXT", fragment == null ? 0 : inventory.GetQuantity(fragment));
        }

        if (Product.ConsumableType == Consumables.Types.RECIPE)
            return LocalizeText("ID_STORE_INVENTORY_AMOUNT_TEXT", inventory.GetQuantity(Product.Consumable!.GetID()));
        // Without user stats the energy can't be told, and the text stays empty.
        if (Product.ConsumableType is Consumables.Types.ENERGY_ITEMS or Consumables.Types.ENERGY_REFILL && ServiceLocator.Require<IUserStatProvider>().UserStat is { } stat)
        {
            // The consumable's own id decides which energy is shown: EnergyPVP reads the PVP stat,
            // anything else the PVE stat. With 3 left of 10, the text gets 3 with its icon, and
            // 10.
            bool isForSieges = GameCurrency.GetCurrencyForGamedataId(Product.Consumable!.GetID()) == GameCurrency.Type.EnergyPVP;
            var (currency, energy) = isForSieges ? (GameCurrency.Type.EnergyPVP, stat.PVP) : (GameCurrency.Type.EnergyPVE, stat.PVE);
            return LocalizeText("ID_GUILD_LOYALTY_COUNTER", GameCurrency.FormatWithIcon(currency, energy.EnergyLeft), energy.MaxEnergy);
        }

        return "";
    }
}
