using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>The achievement screen's pages and their tabs.</summary>
public sealed class AchievementListTabController : TabsControllerBase
{
    /// <summary>The values are the positions of the tabs.</summary>
    public enum TabName
    {
        Daily = 0,
        Weekly = 1,
        Once = 2,
    }

    /// <summary>The period of a tab whose achievements start anew.</summary>
    public static QuestType GetQuestType(TabName tab) => tab == TabName.Daily ? QuestType.DAILY : QuestType.WEEKLY;

    public void Init(Action<TabName> onActiveTabChange, TabName defaultTab) => Init(tab => onActiveTabChange((TabName)tab), (int)defaultTab);

    /// <summary>Does nothing while the page is being loaded: it reports the tab change when it is there.</summary>
    public void SetTab(TabName tab, List<AchievementFullCellContoller.Config> configs) =>
        FindPage<AchievementListWidget>((int)tab)?.Init(tab, configs);

    public override List<string> GetTabs() => [.. Enum.GetValues<TabName>().Select(_ => Const.ACHIEVEMENT_LIST_WIDGET_PREFAB)];
}
