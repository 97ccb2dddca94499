/*
 * Runs the window that lists the player's heroes and the codex. Init has to come first: it takes
 * over the Config, fills in missing positions and filter, and opens a tab through OnTabChange.
 * From there ShowCurrentTab draws the cards, and does so again whenever the filter or sort key
 * changes. The Config, _filter and _positions are shared objects, so changes made while the window
 * is open are there when WinConfig hands the Config out. Leaving goes through OnBackButton or
 * OnPartyManagementTab.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The roster, which shows the player's heroes, and the codex, which shows all that there are.</summary>
public partial class CardCollectionController : SarvikWindowController, IWindowConfigurable, IScrollViewDelegate
{
    public enum TabName
    {
        None = 0,
        Owned = 1,
        Codex = 2,
    }

    public sealed class Config : WindowConfig
    {
        /// <summary>The windows that the back button reopens.</summary>
        public TransitionWindowsInfo? PreviousWindowsState;

        /// <summary>The back button leads to the hub.</summary>
        public bool ModeReturn;

        /// <summary>Where each tab is scrolled to; 1 is the top.</summary>
        public Dictionary<TabName, float>? TabNormalizedPositions;

        /// <summary><see cref="TabName.None"/> opens the player's heroes.</summary>
        public TabName Tab;
        public MercenaryFilterScreenController.FilterConfig? FilterConfig;
    }

    [Stored] private SceneObject? _NoCardMessage = null;

    /// <summary>Covers the screen once a card has been tapped.</summary>
    [Stored] private SceneObject? _InputBlocker = null;
    [Stored] private ButtonBaseController _OwnedTab = null!;
    [Stored] private ButtonBaseController _CodexTab = null!;
    [Stored] private ButtonBaseController? _PartyButton = null;
    [Stored] private ScrollView _ScrollView = null!;

    private Config _config = new();
    private MercenaryFilterScreenController.FilterConfig _filter = new();
    /// <summary>
    /// The same dictionary as in the Config, so a position stored here is stored there too.
    /// </summary>
    private Dictionary<TabName, float> _positions = [];
    /// <summary>
    /// Starts as None, which differs from any tab that Init asks for, so the first OnTabChange
    /// isn't taken for a repeat.
    /// </summary>
    private TabName _currentTab;

    public WindowConfig WinConfig
    {
        get
        {
            // Reading the property has an effect: positions are otherwise stored just on a change
            // of tab, and the present one would be out of date.
            StorePosition();
            return _config;
        }
    }

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    private static CharacterCardContextProvider Context => ServiceLocator.Require<CharacterCardContextProvider>();

    [SampleScreen(Player = "Veteran")]
    public static void Roster() => PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });

    [SampleScreen(Player = "AfterTutorial")]
    public static void RosterOfNewPlayer() => Roster();

    /// <summary>
    /// Roster has to run first, since the controller is looked up among the open popups.
    /// </summary>
    [SampleScreen(Player = "AfterTutorial")]
    public static void Codex()
    {
        Roster();
        WindowsManager.GetLayerComponent<CardCollectionController>(UILayer.POPUP)?.OnCodexTab();
    }

    public void Configure(WindowConfig? config)
    {
        if (config is Config collection)
            Init(collection);
    }

    public void Init(Config config)
    {
        _config = config;
        // Defaults are written back into the Config, not just used here, so that a window opened
        // with the same Config finds the same filter and positions.
        _positions = config.TabNormalizedPositions ??= new() { [TabName.Owned] = 1, [TabName.Codex] = 1 };
        _filter = config.FilterConfig ??= HeroListFilter.Create();
        _ScrollView.Delegate = this;
        OnTabChange(config.Tab == TabName.None ? TabName.Owned : config.Tab);
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        // The hub wins over the stored windows if both are set. With neither, the base class alone
        // handles the button.
        if (_config.ModeReturn)
            HubMode.ShowHubMode(new());
        else
            _config.PreviousWindowsState?.OpenWindows();
    }

    /// <summary>Takes no more taps: another screen is opening.</summary>
    public void BlockInput() => _InputBlocker.SafeSetActive(true);

    public void SetNoCardActive(bool isShown) => _NoCardMessage.SafeSetActive(isShown);

    public string GetCurrentTabString() => _currentTab == TabName.Codex ? "codex" : "collection";

    [Handler]
    public void OnOwnedTab() => OnTabChange(TabName.Owned);

    [Handler]
    public void OnCodexTab() => OnTabChange(TabName.Codex);

    [Handler]
    public void OnPartyManagementTab()
    {
        // Keeps a second tap from opening the party screen again before this window has closed.
        _PartyButton?.Interactable = false;
        WindowsManager.Open<PartyManagementController>(Const.CHARACTER_MANAGEMENT_PARTY_MANAGEMENT_PREFAB, UILayer.SCREEN)
            ?.Init(new PartyManagementController.Config { ModeReturn = true });
        PartyManagementMode.SetRenderGlobals(isSingleCharacterInfo: false);
        Close();
    }

    [Handler]
    public void OnGachaButtonClicked() => GachaMode.ShowGachaMode(new());

    [Handler]
    public void OnFilterButtonClicked() => HeroListFilter.Open(_filter, OnFilterAndSort, GetCurrentTabString());

    /// <summary>Asks for another sort key alone. The best come first again.</summary>
    [Handler]
    public void OnSortButtonClicked() => HeroListFilter.OpenSorting(_filter, () =>
    {
        _filter.OrderDirection = 0;
        ShowCurrentTab();
    });

    private void OnFilterAndSort(MercenaryFilterScreenController.FilterConfig settings)
    {
        // Both must go on pointing to one object, because OpenSorting changes _filter in place.
        // The positions go back to the top, as they belonged to the old order.
        _config.FilterConfig = _filter = settings;
        (_positions[TabName.Owned], _positions[TabName.Codex]) = (1, 1);
        ShowCurrentTab();
    }

    private void OnTabChange(TabName tab)
    {
        if (tab == _currentTab)
            return;
        // Has to come before _currentTab changes and before the cards are cleared; otherwise the
        // old tab's position would be filed under the new tab or not stored at all.
        StorePosition();
        _currentTab = tab;
        _OwnedTab.Selected = tab == TabName.Owned;
        _CodexTab.Selected = tab == TabName.Codex;
        // The codex has to be asked for, and may not arrive.
        _cards.Clear();
        // The view must learn that the list is empty, or it could ask for cells that _cards no
        // longer has while the codex is being fetched.
        _ScrollView.SetDirty();
        ShowCurrentTab();
    }

    /// <summary>
    /// An empty list, or one still waiting for its layout, has no position that the player chose.
    /// Skipping it keeps the stored one: leaving the codex before its cards arrive doesn't lose
    /// where it was scrolled to.
    /// </summary>
    private void StorePosition()
    {
        if (_cards.Count > 0 && !_ScrollView.NeedsLayout)
            _positions[_currentTab] = _ScrollView.GetPosition();
    }
}
