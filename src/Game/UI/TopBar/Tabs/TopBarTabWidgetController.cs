/*
 * Builds a row of tabs from a config and keeps track of the selected one. Init clears the old row
 * and requests a button for each tab; the loads may finish in any order, and AddTab places each
 * button by its id. When the last one is in, ClickFirstTab highlights the default tab or, on a
 * first load, sends it through OnTabClicked so that the owner hears of it. Later clicks on the
 * buttons take the same way through OnTabClicked.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The top bar's tab strip. It loses its tabs when the bar is rebuilt, so a screen that returns initialises it again.</summary>
public sealed class TopBarTabWidgetController : Component
{
    public sealed class Config
    {
        /// <summary>The tabs in order, each with the number on its badge. A tab's id is its index.</summary>
        public Dictionary<string, int> TabNamesAndPips = [];
        public Dictionary<string, string> TabNamesAndTabLocalizedLabel = [];
        public ITopBarTabManager? Callback;
        public int DefaultTab;

        /// <summary>Reports the default tab to the owner as if it had been clicked.</summary>
        public bool FirstLoad;
    }

    private const string TAB_PREFAB = Const.TOP_BAR_WIDGET + "BtnTab";

    [Stored] private Transform TabContainer = null!;

    private Config config = new();
    /// <summary>
    /// Keyed by tab id. RemoveTabs replaces the list instead of emptying it, because LoadTab
    /// compares the instance to recognise outdated loads.
    /// </summary>
    private SortedList<int, TopBarTabButton> tabButtons = [];
    private int selectedTab = -1;

    /// <summary>Shows a tab for each value of an enum. Its text id is the prefix and the value's name in capitals.</summary>
    public void Init<TTab>(string textPrefix, TTab selected, ITopBarTabManager owner) where TTab : struct, Enum
    {
        // Ids are positions in this array, not enum values: values 10 and 20 give tabs 0 and 1.
        // FirstLoad stays false, so the owner is not called for the selected tab.
        string[] names = Enum.GetNames<TTab>();
        Init(new()
        {
            TabNamesAndPips = names.ToDictionary(name => name, _ => 0),
            TabNamesAndTabLocalizedLabel = names.ToDictionary(name => name, name => Texts.Localize(textPrefix + name.ToUpperInvariant())),
            Callback = owner,
            DefaultTab = Array.IndexOf(names, selected.ToString()),
        });
    }

    public void Init(Config? config)
    {
        RemoveTabs();
        if (config == null)
            return;
        this.config = config;
        // With -1 no tab counts as selected, so on a first load the default tab passes the check
        // in OnTabClicked and is reported.
        selectedTab = config.FirstLoad ? -1 : config.DefaultTab;
        // Without tabs AddTab never runs, so the default is handled here. On a first load the
        // owner then gets an empty name.
        if (config.TabNamesAndPips.Count == 0)
            ClickFirstTab();
        foreach (var (id, (name, pips)) in config.TabNamesAndPips.Index().ToList())
        {
            string label = config.TabNamesAndTabLocalizedLabel.GetValueOrDefault(name, name);
            LoadTab(new() { Parent = this, TabId = id, ButtonName = name, ButtonLabel = label, TabPips = pips, ClickCallback = OnTabClicked });
        }
    }

    public void ClickFirstTab()
    {
        if (config.FirstLoad)
            OnTabClicked(config.DefaultTab);
        else
            AnimateTab(config.DefaultTab, true);
    }

    public void OnTabClicked(int tabId)
    {
        if (tabId == selectedTab)
            return;
        AnimateTab(selectedTab, false);
        AnimateTab(tabId, true);
        // Set before the callback, so that an owner who passes the same id to OnTabClicked again
        // is ignored.
        selectedTab = tabId;
        config.Callback.Live()?.TabClicked(tabId, FindTab(tabId)?.GetTabName() ?? "");
    }

    public void SetTabPipNumber(int tabId, int count) => FindTab(tabId)?.SetButtonPip(count);

    public void ResetSelectedTab(int tabId) => selectedTab = tabId;

    public void ResetTabPips(Dictionary<string, int> pips)
    {
        config.TabNamesAndPips = pips;
        foreach (var button in tabButtons.Values)
            button.SetButtonPip(pips.GetValueOrDefault(button.GetTabName()));
    }

    public void AnimateTab(int tabId, bool active) =>
        FindTab(tabId)?.PlayAnimation(active ? TopBarTabButton.ANIM_TAB_ACTIVE : TopBarTabButton.ANIM_TAB_INACTIVE);

    protected override void OnDisable() => RemoveTabs();

    private TopBarTabButton? FindTab(int tabId) => tabButtons.GetValueOrDefault(tabId);

    private void RemoveTabs()
    {
        UIUtility.ClearChildren(TabContainer);
        tabButtons = [];
    }

    private void LoadTab(TopBarTabButton.Config tab)
    {
        var requestedFor = tabButtons;
        UIPrefabsManager.LoadAsync<TopBarTabButton>(TAB_PREFAB, instantiate: true, button =>
        {
            // The lists differ if the strip was cleared or initialised again during the load. The
            // late button belongs to no row and is destroyed.
            if (requestedFor != tabButtons || Destroyed)
                button?.Object.Destroy();
            else if (button != null)
                AddTab(button, tab);
        });
    }

    private void AddTab(TopBarTabButton button, TopBarTabButton.Config tab)
    {
        tabButtons[tab.TabId] = button;
        button.Object.SetParent(TabContainer.Object);
        // If tabs 0 and 2 are in place when tab 1 arrives, IndexOfKey gives 1, which puts it
        // between them.
        button.Object.SiblingIndex = tabButtons.IndexOfKey(tab.TabId);
        button.Init(tab);
        // Comes after the button's Init, which plays the inactive animation and would otherwise
        // undo the highlight.
        if (tabButtons.Count == config.TabNamesAndPips.Count)
            ClickFirstTab();
    }
}
