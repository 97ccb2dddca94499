/*
 * Opens a window with tabs: OnStart gives the controller a callback, the path pattern of the pages
 * and the main tab, and the callback returns each tab to the controller's SetTab.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tabs whose pages are loaded when they are first shown.</summary>
internal sealed class SampleTabs : SarvikWindowController
{
    private const string PAGES = "Samples/SampleTab{0}";

    [Stored] private SarvikTabController _Tabs = null!;

    [SampleScreen]
    public static void Tabs() => WindowsManager.Open("Samples/SampleTabs", UILayer.SCREEN);

    protected override void OnStart()
    {
        base.OnStart();
        _Tabs.Init(ShowTab, PAGES, SarvikTabController.TabName.MainTab);
    }

    private void ShowTab(SarvikTabController.TabName tab) => _Tabs.SetTab(tab, this, null);
}
