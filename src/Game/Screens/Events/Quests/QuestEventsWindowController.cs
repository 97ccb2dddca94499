using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base of the windows that list the contests. It fetches them and sorts them by their time and by who takes part.</summary>
public abstract class QuestEventsWindowController : SarvikWindowController
{
    [Stored] private OverlayWidgetConfig.WidgetType TitleType = OverlayWidgetConfig.WidgetType.Title;

    /// <summary>Active until the server has answered.</summary>
    [Stored] private SceneObject? Loading = null;

    private readonly Dictionary<(QuestEvent.QuestTime Time, string Type), List<QuestEvent>> lists = [];
    private GetContestEventResponse? answer;
    private bool reloadPending;
    private string title = "";

    protected override bool BackLeadsToHub => true;

    protected static bool HasGuild => !string.IsNullOrEmpty(ServiceLocator.Require<IUserStatProvider>().UserStat?.GuildId);

    public EventStanding? GetUserEventStanding(string id) => answer?.EventStandings.Find(standing => standing.ID == id);

    /// <returns>The progress of the player or, in a clan contest, of his clan.</returns>
    public UserQuestEvent? GetUserQuest(string id, string questType) => questType switch
    {
        QuestEventInfoData.USER => GetUserQuestEvent(id),
        QuestEventInfoData.GUILD => GetGuildQuestEvent(id),
        _ => null,
    };

    public UserQuestEvent? GetUserQuestEvent(string id) => answer?.UserQuestEvent.Events.Find(progress => progress.ID == id);

    public UserQuestEvent? GetGuildQuestEvent(string id) => answer?.GuildQuestEvent.Events.Find(progress => progress.ID == id);

    /// <summary>Fetches everything again; behind another window it waits until this one is in front.</summary>
    public void Reload()
    {
        reloadPending = !TopMostWindow;
        if (!reloadPending)
            LoadQuests(firstLoad: false);
    }

    public override void OnReturn()
    {
        base.OnReturn();
        ShowTitle();
        if (reloadPending)
            Reload();
    }

    /// <summary>The gifts come along, because they decide where something can be claimed.</summary>
    protected void LoadQuests(bool firstLoad) =>
        ServiceLocator.Require<QuestEventsManager>().GetAllQuestEventsWithoutCache((error, contests) =>
        {
            if (error != null)
            {
                Loading.SafeSetActive(false);
                return;
            }
            ServiceLocator.Require<GiftsNewsManager>().GetGiftsAndNews((_, _) =>
            {
                if (Destroyed || IsClosing)
                    return;
                Loading.SafeSetActive(false);
                answer = contests;
                FilterQuests();
                ShowQuests(firstLoad);
            });
        });

    protected abstract void ShowQuests(bool firstLoad);

    protected IReadOnlyList<QuestEvent> GetQuests(QuestEvent.QuestTime time, string type) => lists.GetValueOrDefault((time, type)) ?? [];

    /// <param name="name">The end of a text id.</param>
    protected void SetTitle(string name)
    {
        title = LocalizeText("ID_HEADER_QUEST_LIST_TAB_" + name);
        ShowTitle();
    }

    protected static void ReportTab(string tab, string objectId) =>
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ButtonPressed_AnalyticEvent(tab + "_EVENT_TAB", objectId));

    /// <summary>A contest has begun or ended in a tab whose countdowns weren't running.</summary>
    protected bool IsOutdated()
    {
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        return lists.Any(list => list.Value.Exists(quest => quest.GetQuestTime(now) != list.Key.Time));
    }

    private void FilterQuests()
    {
        lists.Clear();
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        foreach (var quest in answer!.QuestEvents)
        {
            if (quest.GetGameData() is not { } row)
                continue;
            var key = (quest.GetQuestTime(now), row.EventType);
            if (!lists.TryGetValue(key, out var list))
                lists[key] = list = [];
            list.Add(quest);
        }
    }

    private void ShowTitle()
    {
        if (title != "" && TopMostWindow)
            _topBar.Live()?.SetWidgetText(TitleType, title);
    }
}
