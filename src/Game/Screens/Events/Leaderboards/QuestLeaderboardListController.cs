/*
 * Hosts QuestLeaderboardTabs in a window and chooses, from the contest's type and time, which
 * ranking opens first. The configuration comes in through Init, directly or by way of Configure,
 * and is kept so that WinConfig can hand it back.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rankings of a contest in a window of their own. While clans compete, their ranking stays secret.</summary>
public sealed class QuestLeaderboardListController : SarvikWindowController, IWindowConfigurable
{
    [Stored] private QuestLeaderboardTabs Leaderboards = null!;

    private QuestInfoWindowController.Config? config;

    public WindowConfig? WinConfig => config;

    public void Init(QuestInfoWindowController.Config config)
    {
        this.config = config;
        bool isSolo = config.Contest.Row.EventType == QuestEventInfoData.USER, hasEnded = config.Contest.QuestTime == QuestEvent.QuestTime.Previous;
        // A solo contest opens on its ranking without tabs, a clan contest not yet over shows
        // participation alone, and an ended one opens on the clan ranking with both tabs.
        Leaderboards.Init(config, isSolo || hasEnded ? QuestLeaderboardTabs.RANKED_TAB : QuestLeaderboardTabs.PARTICIPATION_TAB, hasTabs: !isSolo && hasEnded);
    }

    public void Configure(WindowConfig? config)
    {
        if (config is QuestInfoWindowController.Config contest)
            Init(contest);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        Leaderboards.SetTitle = true;
    }

    public override void OnReturn()
    {
        base.OnReturn();
        Leaderboards.ChangeTopBarTitle();
        Leaderboards.SetTopBarTabs(firstLoad: false);
    }
}
