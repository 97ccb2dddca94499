/*
 * Lists the rewards for a rating and records how the player left the popup. Both buttons end in
 * Answer, which marks the news item as rated or skipped and closes the window.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>Shows what there is for a rating, and opens the store's page.</summary>
public sealed class RateMyAppConfirmationController : NewsWindowController
{
    [Stored] private UIItemRewardListView? Rewards = null;

    [SampleScreen(Player = "Veteran")]
    public static void RatingRewards() =>
        WindowsManager.Open<NewsWindowController>(Const.RATE_MY_APP_FEEDBACK_CONFIRMATION_PREFAB, UILayer.POPUP)?.Init(new() { _id = "sample" }, null, null);

    public override void Init(NewsData item, Action<WindowController>? onComplete, Action<bool>? onGoingToFeature)
    {
        base.Init(item, onComplete, onGoingToFeature);
        Rewards?.Init(RateMyAppData.GetRewards(Gamedata.Constants));
    }

    [Handler]
    public void RequestReview()
    {
        PretendedAppStore.Current.OpenGamePage();
        // Recorded once the store's page has been requested; nothing here learns whether the
        // player left a rating.
        Answer(Const.MARK_NEWS_TYPE_VALUE_RATED);
    }

    [Handler] public void ClosePopup() => Answer(Const.MARK_NEWS_TYPE_VALUE_SKIP);

    private void Answer(string answer)
    {
        // The first answer counts: a tap on the close button during closing would otherwise send a
        // skip after a rating.
        if (IsClosing)
            return;
        if (NewsData is { } item)
            GiftsNewsManager?.MarkNewsToNotShowAgain(item._id, answer);
        Close();
    }
}
