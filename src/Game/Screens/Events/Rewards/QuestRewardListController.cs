/*
 * Puts a reward controller into a window and ties its hold on the top bar to that window.
 * Configure accepts only the reward config and passes it to Init, which keeps it for WinConfig and
 * fills the controller. SetTitle is switched on when the window opens or returns and off when it
 * leaves.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rewards of a contest or an arena season in a window of their own.</summary>
public sealed class QuestRewardListController : SarvikWindowController, IWindowConfigurable
{
    [Stored] private ColiseumQuestRewardController RewardController = null!;

    private ColiseumQuestRewardController.Config? config;

    public WindowConfig? WinConfig => config;

    public void Init(ColiseumQuestRewardController.Config config)
    {
        this.config = config;
        RewardController.Init(config);
    }

    public void Configure(WindowConfig? config)
    {
        if (config is ColiseumQuestRewardController.Config rewards)
            Init(rewards);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        RewardController.ChangeTopBarTitle();
        RewardController.SetTitle = true;
    }

    public override void OnReturn()
    {
        base.OnReturn();
        RewardController.ChangeTopBarTitle();
        // Another screen may have changed the top bar meanwhile, so title and tabs are both put
        // back.
        RewardController.SetTopBarTabs(firstLoad: false);
        RewardController.SetTitle = true;
    }

    public override void OnLeave()
    {
        RewardController.SetTitle = false;
        base.OnLeave();
    }
}
