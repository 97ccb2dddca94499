using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Tabs;

public sealed class AsyncTabViewTests : UITest, IAsyncTabViewDelegate, ITabViewListener
{
    private const string PAGE = "Sarvik/24.0_Help/HelpTab", NOWHERE = "Sarvik/Nowhere";

    private readonly List<string> told = [];
    private readonly AsyncTabView view;

    public AsyncTabViewTests()
    {
        var opened = new SceneObject("Tabs", rect: true);
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        view = opened.Add<AsyncTabView>();
        view.AsyncTabViewDelegate = this;
        view.AddListener(this);
        Frame();
        // From here on pages come late.
        AssetManager.Instance!.UnloadBundle("ui_bundle", unloadAll: true);
    }

    [Fact]
    public void A_page_that_comes_late_waits_until_it_is_wanted()
    {
        view.SelectTab(0);
        view.SelectTab(0);
        view.SelectTab(7);
        view.SelectTab(1);
        Assert.Equal(0, view.TabCount);
        Until(() => view.TabCount == 2);
        Assert.Equal(["set up", "0 to 1"], told);
        Assert.Equal((false, true), (view.GetTab(0)!.Object.Active, view.GetTab(1)!.InView));

        view.SelectTab(0);
        Assert.Equal(["set up", "0 to 1", "1 to 0"], told);
        Assert.Equal((true, false), (view.GetTab(0)!.InView, view.GetTab(1)!.Object.Active));
    }

    [Fact]
    public void Turning_back_to_a_page_on_its_way_does_not_load_it_twice()
    {
        view.SelectTab(0);
        view.SelectTab(1);
        view.SelectTab(0);
        Until(() => view.TabCount == 2);
        Frame(5);
        Assert.Equal(2, view.Object.Children.Count);
        Assert.Equal(["set up", "1 to 0"], told);
    }

    [Fact]
    public void A_page_that_can_not_be_loaded_can_be_tried_again()
    {
        view.SelectTab(2);
        Until(() => view.CurrentTab == -1);
        view.SelectTab(2);
        Until(() => view.CurrentTab == -1);
        Assert.Equal(2, Errors.Count(error => error == "Unable to load prefab: " + NOWHERE));
        Assert.Equal(["set up"], told);
    }

    List<string> IAsyncTabViewDelegate.GetTabs() => [PAGE, PAGE, NOWHERE];

    int IAsyncTabViewDelegate.GetDefaultTab() => 0;

    void ITabViewListener.OnTabsSetup() => told.Add("set up");

    void ITabViewListener.OnTabChange(int previousTab, int currentTab) => told.Add($"{previousTab} to {currentTab}");
}
