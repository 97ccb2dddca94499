/*
 * Connects a row of buttons with a tab view and reports each change of tab to a callback. A button
 * press selects a tab, and the view answers through OnTabChange. The view also asks this class for
 * its templates and default tab, so Init stores its arguments before it starts the view.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Buttons that switch between pages with numbered templates.</summary>
public sealed class HelpTabsController : UIComponentBase, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private AsyncTabView _TabContainer = null!;
    [Stored] private List<int> _TabNames = [];

    private Action<int>? _onTabChange;
    private int _defaultTab;

    public void Init(Action<int> onTabChange, int defaultTab)
    {
        (_onTabChange, _defaultTab) = (onTabChange, defaultTab);
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.AddListener(this);
        _TabContainer.Init();
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.SelectTab(index);

    /// <summary>
    /// The number 7 becomes the inventory directory followed by "7", whatever the player's
    /// language.
    /// </summary>
    public List<string> GetTabs() => _TabNames.ConvertAll(number => Const.INVENTORY_DIR + number.ToString(CultureInfo.InvariantCulture));

    public int GetDefaultTab() => _defaultTab;

    public void OnTabsSetup() => _NavBar.Init(this, _defaultTab);

    public void OnTabChange(int previousTab, int currentTab) => _onTabChange?.Invoke(currentTab);
}
