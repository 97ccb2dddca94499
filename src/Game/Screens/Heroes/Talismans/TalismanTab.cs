/*
 * Shows the talismans a hero wears on a wheel, with a stat summary, and opens the screens that
 * change them. Refresh reads the worn talismans into _equippedTalismans, which the wheel and the
 * question before unequipping both use. The selection screen, the inventory and the server's
 * answer all report back through UpdateTalismanWidget, which refreshes the data before it updates
 * the wheel.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The hero details' page with the hero's talismans. A press on a slot opens the screen that equips it.</summary>
public sealed class TalismanTab : CharacterInfoTabViewCell
{
    [Stored] private Transform _TalismanLayoutContainer = null!;
    [Stored] private CharacterStatSummaryWidget? _TalismanStatsGroup = null;

    /// <summary>
    /// Null until the first load has called back. It is read through Live(), and LoadLayout loads a
    /// new wheel when that gives nothing.
    /// </summary>
    private TalismanLayoutWidget? _activeLayout;
    private Dictionary<int, Talisman> _equippedTalismans = [];

    public override void Init(Config config)
    {
        // The base call comes first because Refresh needs _userMercenary, which this class doesn't
        // set. Refresh in turn precedes LoadLayout, so that the wheel finds the current talismans.
        base.Init(config);
        Refresh();
        LoadLayout();
        FtueManager.CheckAndStartSequence("fte_talisman", isPrefix: true);
    }

    public void ClickedTalismanSelectionButton(string talismanId, int slot) =>
        WindowsManager.Open<TalismanSelectionController>(Const.TALISMAN_SELECT_SCREEN_PREFAB, UILayer.POPUP)?.Configure(new TalismanSelectionController.Config
        {
            ExcludedTalismans = [],
            SelectedSlot = slot,
            ActiveMercenary = _userMercenary,
            OnWindowClosed = UpdateTalismanWidget,
        });

    /// <summary>Shows what has changed on other screens.</summary>
    public void UpdateTalismanWidget()
    {
        // The callbacks can arrive after the page is gone, for instance when a server answer comes
        // late.
        if (Destroyed)
            return;
        Refresh();
        _activeLayout.Live()?.SetEquippedTalismans(_equippedTalismans);
    }

    [Handler]
    public void OnClickUnequipAll()
    {
        if (_equippedTalismans.Count == 0)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NO_TALISMAN_EQUIPPED_TEXT"));
        else
            UnequipAllQuestion.Ask(_equippedTalismans.Values, UnequipAll);
    }

    [Handler]
    public void OpenTalismanTab()
    {
        HubMode.ClearWindowInfo();
        if (WindowsManager.Open<InventoryTabsController>(Const.INVENTORY_SCREEN_PREFAB, UILayer.POPUP) is not { } inventory)
            return;
        inventory.GoToHubOnClose = false;
        inventory.Init(_ => UpdateTalismanWidget());
    }

    /// <summary>
    /// The parent's tab is reset first, then this page reads the worn talismans anew.
    /// </summary>
    private void UnequipAll(List<string> talismanIds) =>
        CallServer<TalismanListResponse>(done => ServiceLocator.Require<TalismanManager>().UnequipAll(talismanIds, done), _ =>
        {
            _parent?.ResetTab(resetParent: true, resetChild: false);
            UpdateTalismanWidget();
        });

    private void Refresh()
    {
        _equippedTalismans = WornTalismans.BySlot(_userMercenary);
        _TalismanStatsGroup?.Init(new() { UserMercenary = _userMercenary, MercenaryData = _userMercenary?.GetGameData(), ShowTalismanValue = true });
    }

    /// <summary>The wheel stays when the page comes to the front again.</summary>
    private void LoadLayout()
    {
        if (_activeLayout.Live() is { } present)
        {
            Fill(present);
            return;
        }
        // The layout arrives in a callback. The inner assignment keeps it for later visits and
        // passes it on to Fill.
        TalismanLayoutWidget.Load(_TalismanLayoutContainer, layout => Fill(_activeLayout = layout));
    }

    private void Fill(TalismanLayoutWidget layout)
    {
        layout.ShowHero(_userMercenary);
        // The lambda reads the field when loading completes, so a Refresh that happens in between
        // is shown and not the older dictionary.
        layout.Init(new() { OnSelect = ClickedTalismanSelectionButton, OnCompleteLoad = _ => layout.SetEquippedTalismans(_equippedTalismans) });
    }
}
