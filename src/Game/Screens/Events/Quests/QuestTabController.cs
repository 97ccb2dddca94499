namespace Brask.Sarvik.UI;

/// <summary>The tabs of the list of contests.</summary>
public sealed class QuestTabController : QuestTabStrip<QuestTabController.TabName>
{
    public enum TabName
    {
        Solo = 0,
        Clan = 1,
        Previous = 2,
    }
}
