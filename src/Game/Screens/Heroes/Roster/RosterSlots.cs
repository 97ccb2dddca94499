/*
 * Shows the hero capacity in the top bar and handles buying more of it. ShowCapacity fills the
 * widget and arms the tooltip's button with the caller's callback, and HideOffer disarms that
 * button again. Offer looks up the next step in the capacity tables and opens a popup with a soft
 * and a premium price; the column handed to its callback is the value that Buy sends to the
 * service. Nothing is kept between calls, so limits and prices are read anew each time.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Shows in the top bar how many heroes there is room for, and sells more room.</summary>
internal static class RosterSlots
{
    private static MercInventoryWrapper Capacities => ServiceLocator.Require<IGamedataProvider>().Gamedata!.MercInventory;

    /// <param name="onBuy">What the tooltip's button does while more can be had.</param>
    public static void ShowCapacity(OverlayController? topBar, StatInfo? capacity, Action onBuy)
    {
        var widget = topBar.Live()?.GetWidgetInstance<TopBarCapacityWidget>(WidgetType.MercenaryCapacity);
        if (capacity == null)
        {
            // Only the widget is cleared here; the tooltip's button keeps its options until
            // HideOffer or a later call with a capacity sets them.
            widget?.ClearView();
            return;
        }

        widget?.SetView(Const.INLINE_ICON_CAPACITY, capacity.Count, capacity.Limit);
        // With a maximum of 100, a limit of 95 gives an active button with the callback, while 100
        // gives a visible but disabled one with the other text and no callback.
        bool canGrow = capacity.Limit < Capacities.GetMaxCapacity();
        FindTooltip(topBar)?.SetButtonOptions(
            showButton: true,
            canGrow ? "ID_FEATURE_MERCENARYINVENTORY_BUTTON_BUY" : "ID_FEATURE_MERCENARYINVENTORY_BUTTON_MAX",
            canGrow ? ButtonState.ACTIVE : ButtonState.DISABLED,
            canGrow ? onBuy : null);
    }

    /// <summary>The bar's widgets serve every screen, so whoever showed the offer takes it away again.</summary>
    public static void HideOffer(OverlayController? topBar) => FindTooltip(topBar)?.SetButtonOptions(showButton: false, "", ButtonState.ACTIVE, null);

    /// <summary>Asks with which currency to pay for more room.</summary>
    /// <param name="buy">Gets the price's column, when the player can pay.</param>
    public static void Offer(Action<string> buy)
    {
        // Without user stats the limit counts as 0, so the step after 0 is looked up. No next step
        // means that no popup opens.
        if (Capacities.GetNext(ServiceLocator.Get<IUserStatProvider>()?.UserStat?.MercInfo?.Limit ?? 0) is not { } next)
        {
            LogManager.LogError("No more data for increasing limit. This button should not be shown.");
            return;
        }

        Alert.Show(new AlertController.SarvikAlertConfig
        {
            UILayer = UILayer.POPUP,
            Title = Texts.Localize("ID_BUY_MERCENARY_INVENTORY_SLOTS"),
            Message = Texts.Localize("ID_BUY_MERCENARY_INVENTORY_SLOTS_DESC"),
            ShowClose = false,
            OverlayConfig = OverlayController.Config.Top("", [WidgetType.BackButton], null, [WidgetType.SoftCurrency, WidgetType.PremiumCurrency]),
            ButtonConfigs =
            [
                MakePriceButton(0, GameCurrency.Type.Soft, Const.SOFT_CURRENCY, next.SoftCost, buy),
                MakePriceButton(1, GameCurrency.Type.Premium, Const.HARD_CURRENCY, next.HardCost, buy),
            ],
        });
    }

    /// <summary>The request, ready for a screen's loading view.</summary>
    public static Action<Action<ResponseError?, UserMercenary?>> Buy(string column) =>
        done => ClientUtils.RunAsync<UserMercenary?>(() => ServiceLocator.Require<MercenaryService>().BuyInventory(column), done);

    /// <summary>
    /// The cost serves only the button's text and the check at the tap; what goes on to the caller
    /// is the column alone.
    /// </summary>
    private static Alert.ButtonConfig MakePriceButton(int order, GameCurrency.Type currency, string column, int cost, Action<string> buy) => new()
    {
        ButtonText = Texts.Localize("ID_TOPBAR_CAPACITY_BUTTON_BUY_TEXT")
            + Texts.Localize("ID_TOPBAR_CAPACITY_BUTTON_CURRENCY_TEXT", GameCurrency.FormatWithIcon(currency, cost)),
        Order = order,
        ButtonAction = () =>
        {
            // When OfferMissing returns true the tap ends here, and the purchase is not started.
            if (!ServiceLocator.Require<UpsellWindowManager>().OfferMissing(currency, cost))
                buy(column);
        },
    };

    /// <summary>
    /// The tooltip is found under the same widget type as the capacity display, but by another
    /// class. The result is null when the bar is gone, so callers use it conditionally.
    /// </summary>
    private static TopBarCapacityTooltipConfig? FindTooltip(OverlayController? topBar) =>
        topBar.Live()?.GetWidgetInstance<TopBarCapacityTooltipConfig>(WidgetType.MercenaryCapacity);
}
