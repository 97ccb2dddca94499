namespace Brask.Sarvik.UI;

/// <summary>The tabs of a <see cref="QuestListController"/>.</summary>
public sealed class QuestListTabController : QuestTabStrip<QuestListTabController.TabName>
{
    public enum TabName
    {
        Solo = 0,
        Clan = 1,
    }
}
