using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rankings of a contest. One between clans opens on the members of the player's clan.</summary>
public sealed class QuestInfoLeaderboardsTab : QuestInfoTab
{
    [Stored] private QuestLeaderboardTabs Leaderboards = null!;

    public override void OnWindowReturn() => Leaderboards.SetTopBarTabs(firstLoad: false);

    public override void OnTabDidBecomeInactive()
    {
        base.OnTabDidBecomeInactive();
        Leaderboards.RemoveLists();
    }

    protected override void Show(QuestInfoWindowController.Config config)
    {
        bool isSolo = config.Contest.Row.EventType == QuestEventInfoData.USER;
        Leaderboards.Init(config, isSolo ? QuestLeaderboardTabs.RANKED_TAB : QuestLeaderboardTabs.PARTICIPATION_TAB, hasTabs: !isSolo);
    }
}
