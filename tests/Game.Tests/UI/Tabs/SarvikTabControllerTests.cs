using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Tabs;

public sealed class SarvikTabControllerTests : UITest
{
    [Fact]
    public void A_tab_leads_to_its_page()
    {
        SampleTabs.Tabs();
        Until(() => Page("SampleTabMainTab") != null);
        Tap("Rewards");
        Until(() => Page("SampleTabReward") != null);
        Assert.Null(Page("SampleTabMainTab"));
        Tap("Season");
        Until(() => Page("SampleTabMainTab") != null);

        var tabs = Scenes.All<SarvikTabController>().Single();
        tabs.SetTabButtonActive(SarvikTabController.TabName.Reward, false);
        Assert.Equal(2, Scenes.All<ButtonBaseController>().Count());
        tabs.ClickInnerTab(1);
        Until(() => Page("SampleTabLeaderboard") != null);
    }

    private static SceneObject? Page(string name) => Scenes.Find(name + "(Clone)");
}
