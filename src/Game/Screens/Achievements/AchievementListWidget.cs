/*
 * Shows one tab's rows through a ScrollView, which asks back for the number, prefab and content of
 * its cells, or an empty state if there are no rows. Init stores the rows before it marks the view
 * dirty, because those callbacks read them.
 */
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.AchievementListTabController;

namespace Brask.Sarvik.UI;

/// <summary>A page of the achievement screen.</summary>
public sealed class AchievementListWidget : AsyncTabViewCell, IScrollViewDelegate
{
    private const string FIRST_CLAIM_BUTTON_TAG = "FTE_FIRST_ACHIEVEMENT";

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _EmptyState = null!;
    [Stored] private TimerWidgetController _EmptyText = null!;

    private List<AchievementFullCellContoller.Config> configs = [];
    private bool isFirstCellTagged;

    public void Init(TabName tab, List<AchievementFullCellContoller.Config> configs)
    {
        (this.configs, isFirstCellTagged) = (configs, false);
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        _EmptyState.Active = configs.Count == 0;
        if (configs.Count == 0)
            ShowEmptyText(tab);
    }

    public int CellCount() => configs.Count;

    public string GetCellPath(int index) => Const.ACHIEVEMENT_FULL_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var row = cell.Get<AchievementFullCellContoller>()!;
        row.Init(configs[index]);
        // The tag goes by the order of calls, not by index: during the tutorial the first cell
        // filled after Init gets it, and later calls clear what a reused cell may still carry.
        bool isTagged = !isFirstCellTagged && FtueManager.InTutorial;
        isFirstCellTagged |= isTagged;
        row.SetClaimButtonTag(isTagged ? FIRST_CLAIM_BUTTON_TAG : "");
    }

    private void ShowEmptyText(TabName tab)
    {
        string allDone = LocalizeText(tab switch
        {
            TabName.Daily => "ID_DAILYQUEST_COMPLETE",
            TabName.Weekly => "ID_WEEKLYQUEST_COMPLETE",
            _ => "ID_LIFETIMEQUEST_COMPLETE",
        });
        // Achievements for life have no reset to count down to. The timer is stopped before its
        // label is written, as it may still be running for a timed tab.
        if (tab == TabName.Once)
        {
            _EmptyText.Stop();
            _EmptyText.TimeLabel!.Text = allDone;
        }
        else
            _EmptyText.Init(ListedAchievements.GetNextReset(GetQuestType(tab)), format: $"{allDone} {LocalizeText("ID_QUEST_COMPLETE_RESET")}");
    }
}
