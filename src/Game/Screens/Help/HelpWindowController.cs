/*
 * Shows the help as a side bar of categories with a tab page for each. Init stores the request,
 * builds the buttons and tab names, and then starts the tab view, which takes its tabs and default
 * from this class. A button selects a tab, and OnTabChange fills the page that comes up. Buttons
 * and tab names are matched by index alone, so the two lists must keep the same order and length.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The manual: a page for each category. Help buttons open it at their place.</summary>
public sealed class HelpWindowController : SarvikWindowController, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    public sealed class Config
    {
        public string SelectedCategory = "";
        public string SelectedSection = "";
        public string SelectedEntry = "";
    }

    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private SceneObject _NavBarContainer = null!;
    [Stored] private AsyncTabView _TabContainer = null!;

    private readonly List<ButtonBaseController> _sideBarButtons = [];
    private Config _config = new();
    private List<string> _tabNames = [];
    private int _defaultTab;
    /// <summary>
    /// No page has been filled yet; -1 matches no tab, so the first change always gets through.
    /// </summary>
    private int _activeTab = -1;

    [SampleScreen(Player = "AfterTutorial")]
    public static void Help() => WindowsManager.Open<HelpWindowController>(Const.HELP_WINDOW_PREFAB, UILayer.POPUP)?.Init(new());

    [SampleScreen(Player = "AfterTutorial")]
    public static void HelpOnHeroes() => WindowsManager.Open<HelpWindowController>(Const.HELP_WINDOW_PREFAB, UILayer.POPUP)?
        .Init(new() { SelectedCategory = "help_heroes", SelectedSection = "help_better" });

    public void Init(Config? config)
    {
        if (config == null)
            return;
        _config = config;
        // Must come before the default tab is looked up, because it fills _tabNames.
        MakeSideBar();
        // An empty or unknown category gives -1, which becomes 0, the first tab.
        _defaultTab = Math.Max(0, _tabNames.IndexOf(config.SelectedCategory));
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.AddListener(this);
        // The pages share one template; the category id tells them apart.
        _TabContainer.Init(_tabNames, _tabNames.ConvertAll(_ => Const.HELP_TAB_PREFAB));
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.SelectTab(index);

    public List<string> GetTabs() => _tabNames;

    public int GetDefaultTab() => _defaultTab;

    public void OnTabsSetup() => _NavBar.Init(_sideBarButtons, this, _defaultTab);

    public void OnTabChange(int previousTab, int currentTab)
    {
        // A repeated report of the same tab neither rebuilds the page nor scrolls it back. The
        // requested section goes to whichever page opens, and a page without it stays unscrolled.
        if (_TabContainer.GetTab(currentTab) is HelpTabController page && currentTab != _activeTab)
            page.Init(_tabNames[currentTab], _config.SelectedSection, _config.SelectedEntry);
        _activeTab = currentTab;
    }

    private void MakeSideBar()
    {
        _sideBarButtons.Clear();
        UIUtility.ClearChildren(_NavBarContainer.Transform);
        List<GameHelpCategory> categories = [.. Gamedata.GameHelpCategories.Items.OrderBy(category => category.Order)];
        // Adds the buttons as a side effect, in sorted order. A category whose button can't be
        // made is dropped here, which keeps the tab indexes equal to the button indexes.
        categories.RemoveAll(category => !AddButton(category));
        _tabNames = categories.ConvertAll(category => category.Id);
    }

    private bool AddButton(GameHelpCategory category)
    {
        if (UIPrefabsManager.Load<ButtonBaseController>(Const.HELP_CATEGORY_SIDE_BUTTON) is not { } button)
            return false;
        button.Object.SetParent(_NavBarContainer);
        button.SetText(LocalizeText(category.LocName));
        _sideBarButtons.Add(button);
        return true;
    }
}
