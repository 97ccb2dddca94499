/*
 * Tells the player what is missing for a purchase and offers one button that leads on. Init
 * chooses the texts by the price type, and OnClick later chooses the target from the same price
 * type. The two choices have to agree, or the button's label would promise something other than
 * what the press does.
 */
using Brask.Pellam.Managers;
using Brask.Pellam.UI.Store;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Sarvik.UI;

/// <summary>Says which currency is missing and where to get more of it, or that payments are not possible.</summary>
public sealed class StoreNoFundsController : SarvikWindowController
{
    [Stored] private Label _HeaderText = null!;
    [Stored] private Label _MissingText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private Label _ButtonText = null!;
    [Stored] private Image _Image = null!;

    private string priceType = "";

    /// <summary>
    /// Worked out from priceType on each use, so it is meaningful once Init has stored that.
    /// </summary>
    private GameCurrency.Type Currency => GameCurrency.GetCurrencyForGamedataId(priceType);

    [SampleScreen(Player = "Veteran")]
    public static void NoPayments() => Open(StoreProduct.IAP, 5);

    [SampleScreen(Player = "Veteran")]
    public static void NotEnoughClanCurrency() => Open("gc", 120);

    [SampleScreen(Player = "Veteran")]
    public static void NotEnoughArenaCurrency() => Open("pc", 400);

    /// <param name="priceType">A currency's key in the game data, or <see cref="StoreProduct.IAP"/>.</param>
    public static void Open(string priceType, int cost) =>
        WindowsManager.Open<StoreNoFundsController>(StoreHelper.STORE_NO_FUNDS_POPUP_PREFAB, UILayer.POPUP)?.Init(priceType, cost);

    public void Init(string priceType, int cost)
    {
        this.priceType = priceType;
        if (priceType == StoreProduct.IAP)
        {
            // The explanation goes into the label for the missing amount, and the description
            // stays empty; that is why the label is centred and the picture hidden.
            Show("ID_STORE_IAP_NOT_AVAILABLE_HEADER", "ID_STORE_IAP_NOT_AVAILABLE_DESCRIPTION", "", "ID_CONTINUE");
            _Image.Object.Active = false;
            _MissingText.Align = Align.Center;
            return;
        }

        // The store is the default target. Siege currency sends the player to the castle instead,
        // and siege points and guild currency just close the window, as OnClick does.
        string description = "ID_STORE_NO_FUNDS_DESCRIPTION", button = "ID_BUTTON_VISIT_STORE";
        if (Currency == GameCurrency.Type.PvpCurrency)
            button = "ID_GO_TO_CASTLE_SIEGE_TEXT";
        else if (Currency is GameCurrency.Type.SiegePoints or GameCurrency.Type.GuildCurrency)
            button = "ID_CONTINUE";

        // Without an item there is no name, amount or icon to show, so the general header is used
        // and the picture stays as it is in the prefab.
        if (Gamedata.Items.FindByPK(priceType) is not { } item)
        {
            Show("ID_STORE_NO_FUNDS_HEADER", "", description, button);
            return;
        }

        string name = LocalizeText(item.FriendlyName);
        // The description names the currency only when the button leads to the store; the other
        // cases keep the general one.
        Show(
            LocalizeText("ID_STORE_NO_FUNDS_HEADER_FORMAT", name),
            LocalizeText("ID_STORE_NO_FUNDS_MISSING_CURRENCY_FORMAT", StoreHelper.FormatAmount(priceType, cost)),
            button == "ID_BUTTON_VISIT_STORE" ? LocalizeText("ID_STORE_NO_FUNDS_LOCATION_STORE_FORMAT", name) : description,
            button);
        _Image.Sprite = UIPrefabsManager.LoadSprite(Const.COMMON_ICONS_DIR + item.Icon);
    }

    [Handler]
    public void OnClick()
    {
        // A press while the window is closing would otherwise navigate a second time.
        if (IsClosing)
            return;
        if (Currency == GameCurrency.Type.PvpCurrency)
            GoToFeature(Feature.CastleMenu);
        else if (Currency is GameCurrency.Type.IAP or GameCurrency.Type.SiegePoints or GameCurrency.Type.GuildCurrency)
            Close();
        else
            GoToFeature(Feature.Store, ProductCategories.CURRENCY);
    }

    /// <summary>Takes text ids, and texts that are translated already.</summary>
    private void Show(string header, string missing, string description, string button)
    {
        // Init passes some texts already localized, so this relies on LocalizeText giving back a
        // text that is not an id.
        _HeaderText.Text = LocalizeText(header);
        _MissingText.Text = LocalizeText(missing);
        _DescriptionText.Text = LocalizeText(description);
        _ButtonText.Text = LocalizeText(button);
    }
}
