/*
 * Shows a scrolling list of item pictures next to swiped pages with tab buttons. The window is the
 * delegate of all three controls: the list asks it for cells, while pages and buttons report
 * changes that it passes from one to the other. OnCreate connects the pages, OnStart the list and
 * the buttons.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Pages to swipe: a bag of items with its marks, and three lists side by side with their tabs.</summary>
internal sealed class SamplePages : SarvikWindowController, IScrollViewDelegate, ITabViewDelegate, ITabViewListener,
    IButtonBaseToggleGroupDelegate
{
    private const string CELL = "Samples/SampleItemCell";

    private static readonly string[] rarities = ["common", "uncommon", "rare", "epic", "legendary"];

    [Stored] private ScrollView _Items = null!;
    [Stored] private ScrollTabView _Pages = null!;
    [Stored] private List<TabViewCell> _Lists = [];
    [Stored] private ButtonBaseToggleGroup _Tabs = null!;

    private IReadOnlyList<Sprite> pictures = Engine.Assets.LoadAll<Sprite>("items");

    [SampleScreen]
    public static void Pages() => WindowsManager.Open("Samples/SamplePages", UILayer.SCREEN);

    public int CellCount() => pictures.Count;

    public string GetCellPath(int index) => CELL;

    /// <summary>
    /// The step of 3 through five rarities reaches each of them before repeating: indexes 0 to 4
    /// give 0, 3, 1, 4, 2. Index 4 is thus "rare" with "x5"; counts run from 1 to 9.
    /// </summary>
    public void SetCell(int index, ScrollViewCell cell) =>
        ((SampleItemCell)cell).Show(pictures[index], Palette.Get(rarities[index * 3 % rarities.Length]), $"x{index % 9 + 1}");

    public List<TabViewCell> GetTabs() => _Lists;

    public int GetDefaultTab() => 0;

    public void OnTabsSetup() => _Pages.SelectTab(GetDefaultTab(), immediate: true);

    public void OnTabChange(int previousTab, int currentTab)
    {
        // A click leads back to SelectTab through OnButtonSelected, so a button that is already
        // selected isn't clicked again.
        if (_Tabs.Initialized && _Tabs.SelectedButton != currentTab)
            _Tabs.ClickButton(currentTab);
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _Pages.SelectTab(index);

    protected override void OnCreate()
    {
        base.OnCreate();
        _Pages.TabViewDelegate = this;
        _Pages.AddListener(this);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Comes before the delegate is set, since CellCount and SetCell read the pictures.
        pictures = Engine.Assets.LoadAll<Sprite>("items");
        _Items.Delegate = this;
        _Tabs.Init(this, GetDefaultTab());
    }
}
