/*
 * Builds the buttons and pages of the store's tabs from the categories the store reports, and owns
 * the store that the pages share. A category's place in the list is also the index of its button
 * and its page, so all three must keep the same order. Selecting a button selects the tab, and
 * OnTabChange then initializes the page if needed, opens a requested product and sets the header.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>The tabs of the store. A page is filled when it is first shown.</summary>
public sealed class StoreTabsController : UIComponentBase, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private AsyncTabView _TabContainer = null!;

    private readonly List<string> categories = [];
    private StoreController store = null!;
    private TopBarTextWidget? title;
    /// <summary>
    /// Stays -1 until the first tab change, which keeps SetHeader from indexing the categories too
    /// early.
    /// </summary>
    private int currentTab = -1;
    /// <summary>
    /// Also the target of the last GoToTab, so ShowRequestedProduct can tell whether the current
    /// page is the one the request was meant for.
    /// </summary>
    private int defaultTab;
    /// <summary>
    /// Waits until its page is current and is cleared once handed over, so that coming back to the
    /// tab doesn't open the checkout again.
    /// </summary>
    private string? requestedProduct;

    public List<string> GetTabs() => [.. categories.Select(StoreHelper.GetTabPrefabPathForCategory)];

    public int GetDefaultTab() => defaultTab;

    public void OnTabsSetup()
    {
        var buttons = new List<ButtonBaseController>();
        foreach (string category in categories)
        {
            // A missing one keeps its place, so that the others lead to their own tabs.
            var button = UIPrefabsManager.Load<ButtonBaseController>(StoreHelper.GetButtonPrefabPathForCategory(category))
                ?? new SceneObject(category).Add<ButtonBaseController>();
            button.Object.SetParent(_NavBar.Object);
            button.Get<StoreTabButtonController>()?.Init(StoreHelper.GetButtonIconPathForCategory(category));
            button.ButtonText.SafeSetText(GetTitle(category));
            buttons.Add(button);
        }

        _NavBar.Init(buttons, this, defaultTab);
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => index >= 0 && index < categories.Count;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.SelectTab(index);

    public void OnTabChange(int previousTab, int currentTab)
    {
        if (this.currentTab == currentTab)
            return;
        this.currentTab = currentTab;
        // Init adds a listener to the shared store, so a page that is visited again must not go
        // through it twice.
        if (_TabContainer.GetTab(currentTab) is StoreTabController { IsInitialized: false } page)
            page.Init(new(categories[currentTab], store));
        ShowRequestedProduct();
        SetHeader();
    }

    /// <param name="title">Shows the name of the tab.</param>
    public void SetHeaderWidget(TopBarTextWidget? title)
    {
        this.title = title;
        SetHeader();
    }

    /// <param name="name">A category, in whatever case. An unknown one changes nothing.</param>
    /// <param name="productId">Opens the checkout of that product.</param>
    public void GoToTab(string name, string? productId)
    {
        int index = categories.IndexOf(name.ToUpperInvariant());
        if (index < 0)
            return;
        (defaultTab, requestedProduct) = (index, productId);
        // OnTabChange returns early for the tab that is already current, so the product has to be
        // opened from here.
        if (index == currentTab)
            ShowRequestedProduct();
        else
            _NavBar.ClickButton(index);
    }

    protected override void OnCreate()
    {
        store = new();
        this.DisposeOnDestroy(store);
        store.RefreshStore();
        categories.AddRange(store.GetTabsAvailable());
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.AddListener(this);
    }

    private string GetTitle(string category) => LocalizeText("ID_HEADER_STORE_" + category);

    private void SetHeader()
    {
        if (currentTab >= 0)
            title?.SetText(GetTitle(categories[currentTab]));
    }

    private void ShowRequestedProduct()
    {
        if (string.IsNullOrEmpty(requestedProduct) || currentTab != defaultTab || _TabContainer.GetTab(currentTab) is not StoreTabController page)
            return;
        page.ShowProduct(requestedProduct);
        requestedProduct = null;
    }
}
