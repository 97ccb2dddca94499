using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

// What the top bar says about the tab, and more beds for sale.
public partial class CardCollectionController
{
    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        UseTopBarButton(WidgetType.SortButton, OnFilterButtonClicked);
        ShowTopBar();
    }

    public override void OnLeave()
    {
        ResetTopBar();
        base.OnLeave();
    }

    [Handler]
    public void OnClickBuySlots()
    {
        if (Gamedata.MercInventory.GetNext(GetCapacity()?.Limit ?? 0) is not { } next)
        {
            LogManager.LogError("No more data for increasing limit. This button should not be shown.");
            return;
        }

        Alert.Show(new AlertController.SarvikAlertConfig
        {
            UILayer = UILayer.POPUP,
            Title = LocalizeText("ID_BUY_MERCENARY_INVENTORY_SLOTS"),
            Message = LocalizeText("ID_BUY_MERCENARY_INVENTORY_SLOTS_DESC"),
            ShowClose = false,
            OverlayConfig = OverlayController.Config.Top("", [WidgetType.BackButton], null, [WidgetType.SoftCurrency, WidgetType.PremiumCurrency]),
            ButtonConfigs =
            [
                MakePriceButton(GameCurrency.Type.Soft, Const.SOFT_CURRENCY, next.SoftCost),
                MakePriceButton(GameCurrency.Type.Premium, Const.HARD_CURRENCY, next.HardCost),
            ],
        });
    }

    protected override void OnDestroy()
    {
        ResetTopBar();
        base.OnDestroy();
    }

    private static StatInfo? GetCapacity() => ServiceLocator.Get<IUserStatProvider>()?.UserStat?.MercInfo;

    private Alert.ButtonConfig MakePriceButton(GameCurrency.Type currency, string column, int cost) => new()
    {
        ButtonText = LocalizeText("ID_TOPBAR_CAPACITY_BUTTON_BUY_TEXT")
            + LocalizeText("ID_TOPBAR_CAPACITY_BUTTON_CURRENCY_TEXT", GameCurrency.FormatWithIcon(currency, cost)),
        Order = 0,
        ButtonAction = () => BuySlots(currency, column, cost),
    };

    private void BuySlots(GameCurrency.Type currency, string column, int cost)
    {
        var upsell = ServiceLocator.Require<UpsellWindowManager>();
        if (upsell.ShouldOpenUpsellWindow(currency, cost))
            upsell.OpenUpsellWindow(currency == GameCurrency.Type.Premium ? UpsellType.Gem : UpsellType.Corrim, cost, inStore: false);
        else
            CallServer<UserMercenary>(
                done => ClientUtils.RunAsync<UserMercenary?>(() => ServiceLocator.Require<MercenaryService>().BuyInventory(column), done),
                _ => Reopen());
    }

    private void Reopen()
    {
        Close();
        WindowsManager.Open<CardCollectionController>(Const.CARD_COLLECTION_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new Config { ModeReturn = _config.ModeReturn, PreviousWindowsState = _config.PreviousWindowsState });
    }

    private void ShowTopBar()
    {
        bool isCodex = _currentTab == TabName.Codex;
        _topBar.Live()?.SetWidgetText(WidgetType.Title, _currentTab == TabName.None ? ""
            : LocalizeText(isCodex ? "ID_HEADER_MERCENARY_CODEX" : "ID_HEADER_MERCENARY_COLLECTION"));
        Find<TopbarFilterWidget>(WidgetType.SortButton)?.SetFilterLayerActive(_filter.IsActive);
        Find<TopBarCapacityWidget>(WidgetType.MercenaryCapacity).SafeSetActive(_currentTab == TabName.Owned && GetCapacity() != null);
        Find<TopBarCapacityWidget>(WidgetType.CodexTracker).SafeSetActive(isCodex);
        if (isCodex)
            ShowCodexSize();
        else if (GetCapacity() is { } capacity)
            ShowCapacity(capacity);
    }

    private void ShowCapacity(StatInfo capacity)
    {
        Find<TopBarCapacityWidget>(WidgetType.MercenaryCapacity)?.SetView(Const.INLINE_ICON_CAPACITY, capacity.Count, capacity.Limit);
        bool canGrow = capacity.Limit < Gamedata.MercInventory.GetMaxCapacity();
        Find<TopBarCapacityTooltipConfig>(WidgetType.MercenaryCapacity)?.SetButtonOptions(
            showButton: true,
            canGrow ? "ID_FEATURE_MERCENARYINVENTORY_BUTTON_BUY" : "ID_FEATURE_MERCENARYINVENTORY_BUTTON_MAX",
            canGrow ? ButtonState.ACTIVE : ButtonState.DISABLED,
            canGrow ? OnClickBuySlots : null);
    }

    private void ShowCodexSize() =>
        Find<TopBarCapacityWidget>(WidgetType.CodexTracker)?.SetView(Const.INLINE_ICON_CAPACITY, Heroes.GetCollectionSize(), Heroes.GetCodexSize());

    // The bar's widgets serve every screen.
    private void ResetTopBar()
    {
        Find<TopbarFilterWidget>(WidgetType.SortButton)?.SetFilterLayerActive(false);
        Find<TopBarCapacityTooltipConfig>(WidgetType.MercenaryCapacity)?.SetButtonOptions(showButton: false, "", ButtonState.ACTIVE, null);
    }

    private T? Find<T>(WidgetType type) where T : class => _topBar.Live()?.GetWidgetInstance<T>(type);
}
