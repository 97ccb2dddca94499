/*
 * Holds a time's contests, already split into those of players and those of clans, and shows the
 * half that the inner tab asks for. Tabs calls OnTabChange, which tells the owner and then fills
 * the tab.
 */
using Brask.Client.Model;
using Engine;
using static Brask.Sarvik.UI.QuestListTabController;

namespace Brask.Sarvik.UI;

/// <summary>The contests of one time: those of players and those of clans.</summary>
public sealed class QuestListController : Component
{
    public sealed class Config
    {
        public required QuestEventsWindowController CollectionController;
        public List<QuestEvent> SoloQuests = [];
        public List<QuestEvent> ClanQuests = [];
        public required Action<TabName> InnerTabChanged;
        public TabName DefaultTab;
        public bool HasGuild;
    }

    [Stored] private QuestListTabController Tabs = null!;

    private Config config = null!;

    public void Init(Config config)
    {
        this.config = config;
        // The config must be stored first, because OnTabChange reads it when Tabs calls back.
        Tabs.Init(OnTabChange, config.DefaultTab);
    }

    public void ManuallySetInnerTab(int tabId) => Tabs.ClickInnerTab(tabId);

    public void OnTabChange(TabName tab)
    {
        config.InnerTabChanged(tab);
        Tabs.SetTab(tab, config.HasGuild, config.CollectionController, tab == TabName.Clan ? config.ClanQuests : config.SoloQuests);
    }
}
