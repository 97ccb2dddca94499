/*
 * Keeps the player's attacks and defences as two lists and feeds the one of the current tab to a
 * scroll view. Init requests both from SiegeManager, at the start and again when a season ends;
 * StoreBattles turns each answer into configs through the subclass and redraws if that list is on
 * show. Tab clicks and SetTabsWidget change currentTab, and the scroll view then reads its cells
 * through Shown. The subclass supplies the configs, the cell path and the filling of a cell.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's past sieges, divided into his attacks and his defences. The top bar's tabs switch between them.</summary>
public abstract class SiegeHistoryListBase<TConfig> : UIComponentBase, IScrollViewDelegate, ITopBarTabManager
{
    /// <summary>The values are the ids of the tabs.</summary>
    public enum HistoryType
    {
        Attack = 0,
        Defense = 1,
    }

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject EmptyMessage = null!;

    /// <summary>
    /// A list gets its key with the first answer to its request, even a failed one. Refresh relies
    /// on this to tell a list still loading from an empty one.
    /// </summary>
    private readonly Dictionary<HistoryType, List<TConfig>> configs = [];
    private HistoryType currentTab;

    private List<TConfig> Shown => configs.GetValueOrDefault(currentTab) ?? [];

    /// <param name="defaultTab">The list to show; any other text keeps the one that is shown.</param>
    public void SetTabsWidget(TopBarTabWidgetController? tabs, string defaultTab = "")
    {
        // Compares with the names first, since Enum.Parse would throw on an unknown text and would
        // also accept a number such as "1".
        if (Enum.GetNames<HistoryType>().Contains(defaultTab))
        {
            currentTab = Enum.Parse<HistoryType>(defaultTab);
            ShowTab();
        }
        // Comes after currentTab is set, so that the top bar starts on the tab whose list is
        // shown.
        tabs?.Init("ID_SIEGE_HISTORY_TAB_", currentTab, this);
    }

    public void TabClicked(int tabId, string tabName)
    {
        currentTab = (HistoryType)tabId;
        ShowTab();
    }

    public int CellCount() => Shown.Count;

    public abstract string GetCellPath(int index);

    public void SetCell(int index, ScrollViewCell cell) => SetCell(cell, Shown[index]);

    protected abstract void SetCell(ScrollViewCell cell, TConfig config);

    protected abstract List<TConfig> CreateConfigs(HistoryType type, List<Battle<SiegeBattlePayload>> battles);

    protected override void OnCreate()
    {
        ScrollView.Delegate = this;
        Listen(SiegeManager.SEASON_END_EVENT_ID, Init);
    }

    protected override void OnStart() => Init();

    /// <summary>
    /// Init and SetTabsWidget come through here as well as clicks, so the last-seen mark is stored
    /// whichever way the defences are shown.
    /// </summary>
    private void ShowTab()
    {
        if (currentTab == HistoryType.Defense)
            SiegeLoginReportController.StoreLastSeen();
        Refresh();
    }

    private void Init()
    {
        var sieges = ServiceLocator.Require<SiegeManager>();
        // The two answers come in independently and in any order; ShowTab draws whatever is there
        // by then.
        sieges.GetSiegeAttackHistory((_, battles) => StoreBattles(HistoryType.Attack, battles));
        sieges.GetSiegeDefenseHistory((_, battles) => StoreBattles(HistoryType.Defense, battles));
        ShowTab();
    }

    /// <summary>After a failure the list keeps what it has.</summary>
    private void StoreBattles(HistoryType type, List<Battle<SiegeBattlePayload>>? battles)
    {
        // The answer may arrive after the page is gone.
        if (Destroyed)
            return;
        if (battles != null)
            configs[type] = CreateConfigs(type, battles);
        // If the first request fails, this adds an empty list, so that the empty message can
        // appear. A list that is already there stays untouched.
        configs.TryAdd(type, []);
        if (type == currentTab)
            Refresh();
    }

    private void Refresh()
    {
        EmptyMessage.Active = configs.TryGetValue(currentTab, out var battles) && battles.Count == 0;
        ScrollView.SetDirty();
    }
}
