using Brask.Client.Gamedata;

namespace Brask.Sarvik.UI;

/// <summary>The two pages of the talent overview.</summary>
public sealed class TalentOverviewTabController : TabsControllerBase
{
    /// <summary>The values are the indices of page and button.</summary>
    public enum TabName
    {
        Defense = 0,
        Attack = 1,
    }

    public void Init(Action<TabName> onActiveTabChange, TabName defaultTab) => Init(tab => onActiveTabChange((TabName)tab), (int)defaultTab);

    public void SetTab(TabName tab, List<TalentListWidget.TalentWidgetConfig> talents, CastleTalentSlotsData? slot) =>
        FindPage<TalentListWidget>((int)tab)?.Init(talents, slot);

    public override List<string> GetTabs() => [.. Enum.GetValues<TabName>().Select(_ => Const.CASTLE_MANAGEMENT_TALENT_LIST_WIDGET_PREFAB)];
}
