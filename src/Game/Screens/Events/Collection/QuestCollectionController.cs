/*
 * Shows the contests under two levels of tabs: the top bar picks a QuestTime, the list below it
 * picks players or clans. TabClicked loads a list on the first visit to a time and afterwards only
 * hides and shows it. The list reports its inner tab to OnInnerTabChange, which remembers it for
 * the selected time and refreshes title and pips. ShowQuests drops the loaded lists and sets up
 * the top bar again.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Client.Model.QuestEvent;
using static Brask.Sarvik.UI.QuestListTabController;

namespace Brask.Sarvik.UI;

/// <summary>Another layout of the contests: by their time in the top bar, and below it by who takes part. No feature opens it.</summary>
public sealed class QuestCollectionController : QuestEventsWindowController, ITopBarTabManager
{
    [Stored] private Transform ListContainer = null!;

    private readonly Dictionary<int, QuestListController> lists = [];
    /// <summary>
    /// Indexed by the number of the QuestTime, so the enum's values have to run from 0 without
    /// gaps. The entries start as Solo, the zero value.
    /// </summary>
    private readonly TabName[] innerTabs = new TabName[Enum.GetValues<QuestTime>().Length];
    private int selectedTab;

    private TopBarTabWidgetController? Strip => _topBar.Live()?.GetWidgetInstance<TopBarTabWidgetController>();

    [SampleScreen(Player = "Veteran")]
    public static void ContestCollection() => WindowsManager.Open(Const.QUEST_COLLECTION_PREFAB, UILayer.POPUP);

    public override void OnReturn()
    {
        base.OnReturn();
        SetTopBarTabs(firstLoad: false);
    }

    /// <summary>The next tab opens on the kind of contest that this one shows.</summary>
    public void TabClicked(int tabId, string tabName)
    {
        ReportTab(ToId((QuestTime)tabId), ToId(innerTabs[tabId]));
        // Read before selectedTab moves on. Going from time 0 on Clan to time 1 gives Clan,
        // whatever time 1 showed last.
        var inner = innerTabs[selectedTab];
        lists.GetValueOrDefault(selectedTab).SafeSetActive(false);
        // Has to change before a list is shown or loaded, because OnInnerTabChange files the
        // reported tab under selectedTab.
        selectedTab = tabId;
        if (lists.TryGetValue(tabId, out var list))
        {
            list.SafeSetActive(true);
            list.ManuallySetInnerTab((int)inner);
        }
        else
        {
            LoadTab(tabId, inner);
        }
    }

    public void OnInnerTabChange(TabName tab)
    {
        ReportTab(ToId(tab), ToId((QuestTime)selectedTab));
        innerTabs[selectedTab] = tab;
        SetTitle(ToId(tab));
        SetQuestTabPips();
    }

    protected override void OnStart()
    {
        base.OnStart();
        LoadQuests(firstLoad: true);
    }

    protected override void ShowQuests(bool firstLoad)
    {
        // A list keeps the contests it got at Init, so new data needs new lists. With the
        // dictionary empty, the next TabClicked goes to LoadTab.
        foreach (var list in lists.Values)
            list.Live()?.Object.Destroy();
        lists.Clear();
        SetTopBarTabs(firstLoad: true);
    }

    private void SetQuestTabPips() => Strip?.ResetTabPips(CountQuests());

    private static string ToId<T>(T tab) where T : struct, Enum => $"{tab}".ToUpperInvariant();

    private void SetTopBarTabs(bool firstLoad) => Strip?.Init(new()
    {
        TabNamesAndPips = CountQuests(),
        TabNamesAndTabLocalizedLabel = Enum.GetValues<QuestTime>().ToDictionary(time => $"{time}", time => LocalizeText("ID_TOPBAR_TAB_" + ToId(time))),
        Callback = this,
        DefaultTab = selectedTab,
        FirstLoad = firstLoad,
    });

    private Dictionary<string, int> CountQuests()
    {
        // The pips follow the inner tab of the selected time: if that is Clan, the other times
        // count their clan contests too. That is why OnInnerTabChange recounts.
        string type = innerTabs[selectedTab] == TabName.Clan ? QuestEventInfoData.GUILD : QuestEventInfoData.USER;
        return Enum.GetValues<QuestTime>().ToDictionary(time => $"{time}", time => GetQuests(time, type).Count);
    }

    private void LoadTab(int tabId, TabName inner)
    {
        if (UIPrefabsManager.LoadInto<QuestListController>(ListContainer, Const.QUEST_LIST_PREFAB) is not { } list)
            return;
        // Stored only after a successful load, so that a later click on the tab tries again.
        lists[tabId] = list;
        list.Init(new()
        {
            CollectionController = this,
            SoloQuests = [.. GetQuests((QuestTime)tabId, QuestEventInfoData.USER)],
            ClanQuests = [.. GetQuests((QuestTime)tabId, QuestEventInfoData.GUILD)],
            InnerTabChanged = OnInnerTabChange,
            DefaultTab = inner,
            HasGuild = HasGuild,
        });
    }
}
