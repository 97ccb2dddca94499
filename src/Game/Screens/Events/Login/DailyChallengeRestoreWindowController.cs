using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether the player buys a missed day back.</summary>
public sealed class DailyChallengeRestoreWindowController : SarvikWindowController
{
    [Stored] private Label _Date = null!;
    [Stored] private ButtonBaseController _RestoreButton = null!;
    [Stored] private ItemInfoWidget _InfoWidget = null!;

    private DailyChallengeRewardCell.Config? config;

    public void Init(DailyChallengeRewardCell.Config config)
    {
        this.config = config;
        _Date.Text = config.Date;
        _RestoreButton.SetText(LocalizeText("ID_RESTORE_MISSED_LOGIN_BUTTON_TEXT", config.RestoreCostText));
        _RestoreButton.LooksDisabled = !GameCurrency.UserCanBuy(config.RestoreCost);
        _InfoWidget.ShowItem(config.Rewards.FirstOrDefault());
    }

    /// <summary>The loading view blocks a second press, which would pay twice. After a failure the player may ask again.</summary>
    [Handler]
    public void OnClick()
    {
        if (config is not { } day)
            return;
        if (GameCurrency.UserCanBuy(day.RestoreCost))
            CallServer(done => ServiceLocator.Require<DailyChallengesEventManager>().ClaimExpiredDailyChallenge(day.EventId, day.Day, done), Close);
        else
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_UPSELL_GEM_TITLE"));
    }
}
