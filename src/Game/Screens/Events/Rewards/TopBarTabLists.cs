using Brask.Pellam.Services;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Lists that are switched by tabs in the top bar. Each is loaded when it is first shown and then kept.</summary>
public abstract class TopBarTabLists : UIComponentBase, ITopBarTabManager
{
    [Stored] private WidgetType TitleType = WidgetType.Title;

    private readonly Dictionary<int, Component> lists = [];

    /// <summary>Whether changing the tab also changes the top bar's title. The owner sets it while its screen is in front.</summary>
    public bool SetTitle { get; set; }

    public string Title { get; protected set; } = "";

    public OverlayController? TopBar => field = field.Live() ?? ServiceLocator.Get<OverlayController>();

    protected int SelectedTab { get; set; }

    private TopBarTabWidgetController? Strip => TopBar?.GetWidgetInstance<TopBarTabWidgetController>();

    /// <summary>The bar loses its tabs while another screen is in front.</summary>
    /// <param name="firstLoad">Also shows the selected list.</param>
    public abstract void SetTopBarTabs(bool firstLoad);

    public virtual void TabClicked(int tabId, string tabName)
    {
        if (SetTitle)
            ChangeTopBarTitle();
        lists.GetValueOrDefault(SelectedTab).SafeSetActive(false);
        if (lists.TryGetValue(tabId, out var loaded))
            loaded.SafeSetActive(true);
        else if (LoadTab(tabId) is { } list)
            lists[tabId] = list;
        SelectedTab = tabId;
    }

    /// <summary>Without a title of its own it leaves the screen's.</summary>
    public void ChangeTopBarTitle()
    {
        if (Title != "")
            TopBar?.SetWidgetText(TitleType, Title);
    }

    /// <summary>Removes the lists and their tabs; both come anew with the next initialisation.</summary>
    public void RemoveLists()
    {
        foreach (var list in lists.Values)
            list.Live()?.Object.Destroy();
        lists.Clear();
        Strip.SafeSetActive(false);
    }

    /// <param name="tabs">The tabs' names and text ids. With fewer than two the strip is hidden.</param>
    protected void SetTabs(bool firstLoad, params ReadOnlySpan<(string Name, string Label)> tabs)
    {
        if (Strip is not { } strip)
            return;
        strip.Object.Active = tabs.Length > 1;
        var config = new TopBarTabWidgetController.Config { Callback = this, DefaultTab = SelectedTab, FirstLoad = firstLoad };
        foreach (var (name, label) in tabs)
        {
            config.TabNamesAndPips.Add(name, 0);
            config.TabNamesAndTabLocalizedLabel.Add(name, LocalizeText(label));
        }
        strip.Init(config);
    }

    protected abstract Component? LoadTab(int tabId);
}
