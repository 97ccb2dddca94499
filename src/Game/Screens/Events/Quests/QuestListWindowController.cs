/*
 * Shows the contests in three tabs, using the data the base class fetches and groups. OnStart
 * begins the first load, and once the answer is in, ShowQuests sets the badges and starts the
 * tabs, whose changes arrive in OnTabChange to fill the chosen list. Later loads call OnTabChange
 * directly for the tab that is already selected.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.QuestTabController;

namespace Brask.Sarvik.UI;

/// <summary>The contests: those of the player, those of his clan and those that have ended.</summary>
public sealed class QuestListWindowController : QuestEventsWindowController
{
    [Stored] private QuestTabController Tabs = null!;
    [Stored] private TabName DefaultTab = TabName.Solo;

    /// <summary>One on each tab, for a reward that waits in its list.</summary>
    [Stored] private List<SceneObject> Badges = [];

    /// <summary>
    /// Kept so that a reload refills the tab the player is on.
    /// </summary>
    private TabName selectedTab;

    [SampleScreen(Player = "Veteran")]
    public static void Contests() => WindowsManager.Open(Const.QUEST_LIST_WINDOW_PREFAB, UILayer.POPUP);

    public void OnTabChange(TabName tab)
    {
        // Solo becomes SOLO, which serves both the report and the end of the title's text id.
        string name = $"{tab}".ToUpperInvariant();
        ReportTab(name, name);
        SetTitle(name);
        selectedTab = tab;
        Tabs.SetTab(tab, HasGuild, this, GetQuests(tab));
        // The tab is filled with what is known first; if a contest has changed phase since, a
        // reload groups the lists anew.
        if (IsOutdated())
            Reload();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_QUEST_GIFT_CLAIMED, ShowBadges);
    }

    protected override void OnStart()
    {
        base.OnStart();
        selectedTab = DefaultTab;
        LoadQuests(firstLoad: true);
    }

    protected override void ShowQuests(bool firstLoad)
    {
        ShowBadges();
        if (firstLoad)
            Tabs.Init(OnTabChange, selectedTab);
        else
            OnTabChange(selectedTab);
    }

    private void ShowBadges()
    {
        // The tab's number is the index, so Badges needs an entry for each tab in the order of the
        // enum.
        foreach (var tab in Enum.GetValues<TabName>())
            Badges[(int)tab].Active = GetQuests(tab).Exists(quest => QuestEventsManager.HasReward(quest.ID, QuestEventsManager.AnyMilestone));
    }

    private List<QuestEvent> GetQuests(TabName tab) => tab switch
    {
        TabName.Solo => GetCurrent(QuestEventInfoData.USER),
        TabName.Clan => GetCurrent(QuestEventInfoData.GUILD),
        _ => [.. GetQuests(QuestEvent.QuestTime.Previous, QuestEventInfoData.USER), .. GetQuests(QuestEvent.QuestTime.Previous, QuestEventInfoData.GUILD)],
    };

    /// <summary>
    /// Running contests come before upcoming ones.
    /// </summary>
    private List<QuestEvent> GetCurrent(string type) => [.. GetQuests(QuestEvent.QuestTime.Active, type), .. GetQuests(QuestEvent.QuestTime.Upcoming, type)];
}
