/*
 * Keeps the top bar in step with the current tab and sells more room for heroes. ShowTopBar picks
 * the title and which of the two counters is visible, and ShowCurrentTab calls it at each redraw.
 * ResetTopBar undoes the filter mark and the slot offer, both on leaving and on destruction. A
 * purchase ends in Reopen, which replaces this window with a new one.
 */
using Brask.Client;
using Brask.Client.Model;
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

    [Handler] public void OnClickBuySlots() => RosterSlots.Offer(column => CallServer(RosterSlots.Buy(column), _ => Reopen()));

    protected override void OnDestroy()
    {
        ResetTopBar();
        base.OnDestroy();
    }

    /// <summary>
    /// Null without a provider or its stats. ShowTopBar then hides the roster counter, and AddBeds
    /// reckons with a limit of zero.
    /// </summary>
    private static StatInfo? GetCapacity() => ServiceLocator.Get<IUserStatProvider>()?.UserStat?.MercInfo;

    /// <summary>
    /// Carries over just the way back. With no tab, filter or positions in the new Config, Init
    /// opens the owned heroes from the top, unfiltered, in the remembered sort order.
    /// </summary>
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
            RosterSlots.ShowCapacity(_topBar, capacity, OnClickBuySlots);
    }

    /// <summary>
    /// ShowTopBar writes the numbers known so far; ShowCodex calls this again once the collection
    /// has been fetched.
    /// </summary>
    private void ShowCodexSize() =>
        Find<TopBarCapacityWidget>(WidgetType.CodexTracker)?.SetView(Const.INLINE_ICON_CAPACITY, Heroes.GetCollectionSize(), Heroes.GetCodexSize());

    // The bar's widgets serve every screen.
    private void ResetTopBar()
    {
        Find<TopbarFilterWidget>(WidgetType.SortButton)?.SetFilterLayerActive(false);
        RosterSlots.HideOffer(_topBar);
    }

    private T? Find<T>(WidgetType type) where T : class => _topBar.Live()?.GetWidgetInstance<T>(type);
}
