/*
 * Fills its labels, reward list and claim button from one Config, whose flags the caller has to
 * supply, as they are not looked up here.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What an achievement asks for and gives.</summary>
public sealed class AchievementInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        public required AchievementData AchievementInfo;
        public bool IsCompleted;
        public bool IsClaimed;
    }

    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;
    [Stored] private UIItemRewardListView _Rewards = null!;
    [Stored] private SceneObject _ClaimButton = null!;

    public void Init(Config config)
    {
        _Title.Text = LocalizeText(config.AchievementInfo.Title);
        _Description.Text = LocalizeText(config.AchievementInfo.Description);
        _Rewards.Init(config.AchievementInfo.Rewards);
        // Shown only between completion and claim: completed and unclaimed shows it, completed and
        // claimed hides it.
        _ClaimButton.Active = config is { IsCompleted: true, IsClaimed: false };
    }
}
