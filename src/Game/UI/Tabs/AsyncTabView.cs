using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Loads each page when it is first shown, with a placeholder until then.</summary>
public class AsyncTabView : TabViewBase
{
    [Stored] private SceneObject? LoadingContainer = null;
    [Stored] private bool InitOnStart = true;

    private readonly Dictionary<int, AsyncTabViewCell> tabViewCells = [];

    // The pages being loaded, so that they aren't requested twice.
    private readonly HashSet<int> loading = [];
    private List<string> tabNames = [];
    private List<string> tabPrefabs = [];

    public IAsyncTabViewDelegate? AsyncTabViewDelegate { get; set; }

    /// <summary>How many pages are loaded.</summary>
    public override int TabCount => tabViewCells.Count;

    public override void Init()
    {
        if (HasDelegate())
            CreateTabs(AsyncTabViewDelegate!.GetTabs(), null);
    }

    /// <param name="paths">The pages' assets, in the order of the tabs.</param>
    public void Init(List<string> tabs, List<string> paths)
    {
        if (HasDelegate())
            CreateTabs(tabs, paths);
    }

    /// <returns>Null for a page that isn't loaded.</returns>
    public override AsyncTabViewCell? GetTab(int index) => tabViewCells.GetValueOrDefault(index);

    public override void ActivateTab(int index)
    {
        if (!ValidIndex(index) || GetTab(index) is { Object.Active: true })
            return;
        GetTab(index)?.OnTabWillBecomeActive();
        InternalActivateTab(index);
    }

    public IEnumerator<Wait> WaitAndLoad(int index)
    {
        yield return Wait.Seconds(1);
        if (ValidIndex(index))
            InternalActivateTab(index);
    }

    public override bool ValidIndex(int index) => index >= 0 && index < tabNames.Count;

    protected override void OnStart()
    {
        _viewSize = Rect.Size;
        if (InitOnStart)
            Init();
    }

    protected virtual void InternalActivateTab(int index)
    {
        if (tabViewCells.ContainsKey(index))
        {
            ShowLoaded(index);
            return;
        }
        // Pages are also loaded ahead, behind the one that is shown.
        if (index == _currentTab)
            ShowLoading(true);
        if (loading.Add(index))
            UIPrefabsManager.LoadAsync<AsyncTabViewCell>(tabPrefabs[index], instantiate: true, page => TakePage(index, page));
    }

    protected override void InternalDeactivateTab(int index)
    {
        if (GetTab(index) is not { } page)
            return;
        page.Object.Active = false;
        page.OnTabDidBecomeInactive();
    }

    private bool HasDelegate()
    {
        if (AsyncTabViewDelegate.Live() != null)
            return true;
        LogManager.LogError("AsyncTabViewDelegate not set", LogChannel.UI);
        return false;
    }

    private void CreateTabs(List<string> tabs, List<string>? paths)
    {
        (tabNames, tabPrefabs) = (tabs, paths ?? tabs);
        Resize();
        NotifySetup();
    }

    private void TakePage(int index, AsyncTabViewCell? page)
    {
        loading.Remove(index);
        // A page that comes to life in a closing window would send requests and open popups.
        if (Destroyed || GetInParents<WindowController>() is { IsClosing: true })
        {
            page?.Object.Destroy();
            return;
        }
        if (page == null)
        {
            if (index != _currentTab)
                return;
            // The player can select it again.
            _currentTab = -1;
            ShowLoading(false);
            return;
        }
        page.TabIndex = index;
        page.Object.SetParent(Object);
        tabViewCells[index] = page;
        ShowLoaded(index);
    }

    /// <summary>If the player has switched tabs during the load, the page stays hidden.</summary>
    private void ShowLoaded(int index)
    {
        var page = tabViewCells[index];
        page.Object.Active = index == _currentTab;
        if (!page.Object.Active)
            return;
        ShowLoading(false);
        page.OnTabDidBecomeActive();
        TabChanged(_previousTab, _currentTab);
    }

    private void ShowLoading(bool isLoading)
    {
        if (LoadingContainer.Live() is { } placeholder)
            placeholder.Active = isLoading;
    }
}
