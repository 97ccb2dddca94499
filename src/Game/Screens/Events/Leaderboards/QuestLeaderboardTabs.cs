/*
 * Loads one QuestLeaderboardListWidget per tab and words the title to match. Init stores the
 * contest and starts the tabs; LoadTab later reads the stored contest to decide which ranking a
 * list shows. Init therefore has to run before a tab is loaded.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.UI.QuestLeaderboardListWidget;

namespace Brask.Sarvik.UI;

/// <summary>The rankings of a contest: of players, or of clans and of the members of the player's clan.</summary>
public sealed class QuestLeaderboardTabs : TopBarTabLists
{
    public const int RANKED_TAB = 0;
    public const int PARTICIPATION_TAB = 1;

    private const string RANKED = "Ranked";
    private const string PARTICIPATION = "Participation";

    [Stored] private Transform ListContainer = null!;

    private QuestInfoWindowController.Config config = null!;
    private bool hasTabs;

    /// <param name="hasTabs">The player can switch between both rankings of a clan contest.</param>
    public void Init(QuestInfoWindowController.Config config, int selectedTab, bool hasTabs)
    {
        (this.config, this.hasTabs) = (config, hasTabs);
        // Both fields are set by now, as SetTopBarTabs reads hasTabs and LoadTab reads config. The
        // selection also precedes SetTopBarTabs.
        RemoveLists();
        SelectedTab = selectedTab;
        SetTopBarTabs(firstLoad: true);
    }

    public override void SetTopBarTabs(bool firstLoad)
    {
        // Without tabs SetTabs gets no names, and SelectedTab alone tells which ranking is meant.
        if (hasTabs)
            SetTabs(firstLoad, (RANKED, "ID_TOPBAR_TAB_RANKED"), (PARTICIPATION, "ID_TOPBAR_TAB_PARTICIPATION"));
        else
            SetTabs(firstLoad);
    }

    public override void TabClicked(int tabId, string tabName)
    {
        // The key is built from the tab's id, not from tabName: tab 0 gives
        // ID_HEADER_QUEST_LEADERBOARD_RANKED, another id the PARTICIPATION key.
        Title = LocalizeText("ID_HEADER_QUEST_LEADERBOARD_" + (tabId == RANKED_TAB ? RANKED : PARTICIPATION).ToUpperInvariant());
        base.TabClicked(tabId, tabName);
    }

    protected override Component? LoadTab(int tabId)
    {
        // For a solo contest the tab's id has no influence on the kind of list. If the prefab
        // can't be loaded, null is returned.
        var list = UIPrefabsManager.LoadInto<QuestLeaderboardListWidget>(ListContainer, Const.QUEST_LEADERBOARD_LIST_PREFAB);
        list?.Init(new()
        {
            LeaderboardKind = config.Contest.Row.EventType == QuestEventInfoData.USER ? LeaderboardType.SoloRanked
                : tabId == RANKED_TAB ? LeaderboardType.ClanRanked : LeaderboardType.ClanParticipation,
            UserQuest = config.Contest.UserQuest,
            UserLeaderboard = config.UserLeaderboard,
            GuildLeaderboard = config.GuildLeaderboard,
        });
        return list;
    }
}
