/*
 * Builds a page for each news config and turns the pages on a timer. OnCreate registers this
 * object as the tab view's delegate and listener, so GetTabs supplies the pages and OnTabChange
 * keeps the pips in step. Init can be called again with other configs, as it destroys the old
 * pages first.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>The slideshow of pinned news. Its pages turn by themselves unless the player is dragging them.</summary>
public sealed class VisualAdsTabsController : UIComponentBase, ITabViewDelegate, ITabViewListener
{
    private const float DEFAULT_INTERVAL_SECONDS = 3;
    private const float WRAP_FADE_SECONDS = 0.1f;

    [Stored] private ScrollTabView _TabView = null!;
    [Stored] private PagePips _PipContainer = null!;

    private readonly List<TabViewCell> pages = [];

    /// <summary>Replaces the pages and restarts the slideshow.</summary>
    public void Init(List<VisualAdsCellController.VisualAdConfig> configs)
    {
        // The pages must exist before the pips are counted and before the tab view is set up from
        // GetTabs.
        CreateTabs(configs);
        _PipContainer.Create(pages.Count);
        _TabView.Init();
        ToggleScroll(true);
        StartSlideshow();
    }

    public List<TabViewCell> GetTabs() => pages;

    public int GetDefaultTab() => 0;

    public void OnTabsSetup() => _TabView.SelectTab(0, immediate: true);

    public void OnTabChange(int previousTab, int currentTab) => _PipContainer.Select(currentTab);

    public void ToggleScroll(bool enabled) => _TabView.ToggleScrollView(enabled && pages.Count > 1);

    protected override void OnCreate()
    {
        _TabView.TabViewDelegate = this;
        _TabView.AddListener(this);
    }

    private void CreateTabs(List<VisualAdsCellController.VisualAdConfig> configs)
    {
        pages.ForEach(page => page.Object.Destroy());
        pages.Clear();
        foreach (var config in configs)
        {
            // A config whose prefab can't be loaded gets no page, which is why the later steps
            // count pages and not configs.
            if (UIPrefabsManager.Load<VisualAdsCellController>(NewsHelper.MESSAGING_VISUAL_ADS_LAYOUTS_PREFIX + config.PrefabPath) is not { } page)
                continue;

            page.Init(config);
            pages.Add(page);
        }
    }

    private void StartSlideshow()
    {
        // Without this, a second Init would leave two loops turning the same pages.
        StopAllSteps();
        float interval = Gamedata.Constants.GetFloatConstant("news_slideshow_interval", DEFAULT_INTERVAL_SECONDS);
        // A constant of zero or less switches off the automatic turning.
        if (interval > 0 && pages.Count > 1)
            Run(PlaySlideshow(interval));
    }

    private IEnumerator<Wait> PlaySlideshow(float interval)
    {
        while (true)
        {
            // Dragging sets the time back to 0, so a full interval passes after the player lets
            // go.
            for (float elapsed = 0; elapsed <= interval; elapsed = _TabView.Dragging ? 0 : elapsed + Clock.Delta)
                yield return Wait.Frame;

            // With 3 pages, tabs 0 and 1 move on by one. At tab 2, 2 + 1 isn't below 3, so the
            // view fades out and starts over.
            if (_TabView.CurrentTab + 1 < pages.Count)
                _TabView.SelectTab(_TabView.CurrentTab + 1);
            else
                Tween.Opacity(Object, 0, WRAP_FADE_SECONDS).Then(_ => ShowFirstPage());
        }
    }

    private void ShowFirstPage()
    {
        // The fade's callback can arrive after the slideshow has been destroyed.
        if (Destroyed)
            return;

        _TabView.SelectTab(0, immediate: true);
        Tween.Opacity(Object, 1, WRAP_FADE_SECONDS);
    }
}
