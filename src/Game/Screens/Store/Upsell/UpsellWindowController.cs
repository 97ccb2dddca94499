/*
 * Offers products for one resource the player lacks, with title, description and product list
 * chosen by the upsell type. Init is called on the opened window and hands the product ids to the
 * offers controller, which lists them and leads to the checkout. For energy it also shows the
 * video object and listens for changes to the player's stats, closing the window once enough has
 * been gained. The static methods open sample windows through the upsell manager.
 */
using System.Globalization;
using System.Numerics;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Says what the player is short of, and sells it. A purchase closes it.</summary>
public sealed class UpsellWindowController : SarvikWindowController
{
    public sealed class Config
    {
        public UpsellType UpsellType;
        public int AmountNeeded;

        /// <summary>The template of the products' cells.</summary>
        public string CellPath = "";

        /// <summary>The store below keeps the pools of the cells' parts.</summary>
        public bool InStore;
    }

    private const float VIDEO_HEIGHT = 68;

    [Stored] private SceneObject? _CombatTopbar = null;
    [Stored] private StoreOffersController _Offers = null!;
    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;

    /// <summary>A film for battle energy.</summary>
    [Stored] private SceneObject _Video = null!;
    [Stored] private UIRect _Board = null!;

    private static UpsellWindowManager Upsell => ServiceLocator.Require<UpsellWindowManager>();

    [SampleScreen(Player = "Veteran")]
    public static void UpsellGems() => Upsell.OpenUpsellWindow(UpsellType.Gem, 40, inStore: false);

    [SampleScreen(Player = "Veteran")]
    public static void UpsellCoins() => Upsell.OpenUpsellWindow(UpsellType.Corrim, 1, inStore: false);

    [SampleScreen(Player = "Veteran")]
    public static void UpsellEnergy() => Upsell.OpenUpsellWindow(UpsellType.Energy, 6, inStore: false);

    public void Init(Config config)
    {
        // Over the store the pools are kept already. Anywhere else the window keeps them itself
        // and lets go of them when it is destroyed.
        if (!config.InStore)
            this.DisposeOnDestroy(ServiceLocator.Require<IStorePoolProvider>().KeepPools());
        _CombatTopbar.SafeSetActive(NeedsOwnTopBar);

        // The last case serves energy and any type without a case of its own. Its text is the same
        // for one and for many.
        var (title, single, description, products) = config.UpsellType switch
        {
            UpsellType.Gem => ("ID_UPSELL_GEM_TITLE", "ID_UPSELL_SINGLE_GEMS_DESCRIPTION", "ID_UPSELL_GEMS_DESCRIPTION", Const.UPSELL_GEM_PRODUCTID_LIST),
            UpsellType.Corrim => ("ID_UPSELL_CORRIM_TITLE", "ID_UPSELL_SINGLE_COINS_DESCRIPTION", "ID_UPSELL_COINS_DESCRIPTION", Const.UPSELL_CORRIM_PRODUCTID_LIST),
            _ => ("ID_UPSELL_ENERGY_TITLE", "ID_UPSELL_ENERGY_DESCRIPTION", "ID_UPSELL_ENERGY_DESCRIPTION", Const.UPSELL_ENERGY_PRODUCTID_LIST),
        };
        _Title.Text = LocalizeText(title);
        _Description.Text = LocalizeText(config.AmountNeeded == 1 ? single : description, config.AmountNeeded.ToString("N0", CultureInfo.CurrentCulture));
        // The balance is read once, so the target is fixed: with 4 energy and 6 more needed, the
        // window closes at 10 or above.
        if (config.UpsellType == UpsellType.Energy)
            OfferVideo(GameCurrency.GetUserCurrencyValue(GameCurrency.Type.EnergyPVE) + config.AmountNeeded);
        _Offers.Init(Gamedata.Constants.GetStringListConstant(products) ?? [], config.CellPath);
    }

    /// <param name="energyNeeded">The window closes once the player has as much.</param>
    private void OfferVideo(int energyNeeded)
    {
        _Video.Active = true;
        // This adds to the present height, so a second call would make the board grow again.
        _Board.SizeDelta += new Vector2(0, VIDEO_HEIGHT);
        Listen(GameEventsConstants.USER_STATS_UPDATED, () =>
        {
            if (!IsClosing && GameCurrency.GetUserCurrencyValue(GameCurrency.Type.EnergyPVE) >= energyNeeded)
                Close();
        });
    }
}
