/*
 * Shows the first question about the game and sends the player on to one of two further popups.
 * Both answers go through MarkAsReadAndShowNewsWindow, which marks the news item and, from the
 * callback of Close, opens the next popup with the same item. The tick is held in DontShowAgain
 * and takes effect only when the player answers or goes back.
 */
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>Asks how the player likes the game, and leads on to the store's page or to support.</summary>
public sealed class RateMyAppController : NewsWindowController
{
    public bool DontShowAgain;

    [Stored] private CheckboxWidgetController? _CheckboxWidget = null;

    [SampleScreen(Player = "Veteran")]
    public static void RateTheGame() => ForcedNews.OpenPopup(new() { _id = "sample", Payload = new() { NewsPopupTemplate = "23.1.1_RateApp" } }, null, null);

    public override void Init(NewsData item, Action<WindowController>? onComplete, Action<bool>? onGoingToFeature)
    {
        base.Init(item, onComplete, onGoingToFeature);
        _CheckboxWidget?.SetCheck(DontShowAgain);
        // The cooldown starts when the popup is shown, so it also holds for a player who leaves
        // without answering.
        if (item.Payload != null)
            GiftsNewsManager?.SetNewsCooldown(item._id, item.Payload.ClientCooldown);
    }

    [Handler]
    public void DontShowAgainClicked()
    {
        DontShowAgain = !DontShowAgain;
        _CheckboxWidget?.SetCheck(DontShowAgain);
    }

    /// <summary>The tick counts without an answer too.</summary>
    public override void OnBackButton()
    {
        if (DontShowAgain && !IsClosing && NewsData is { } item)
            GiftsNewsManager?.NeverShowNewsAgain(item._id);
        base.OnBackButton();
    }

    [Handler] public void ShowRewardsPopup() => MarkAsReadAndShowNewsWindow(Const.RATE_MY_APP_FEEDBACK_CONFIRMATION_PREFAB);

    [Handler] public void ShowCustomerServicePopup() => MarkAsReadAndShowNewsWindow(Const.RATE_MY_APP_FEEDBACK_PREFAB);

    private void MarkAsReadAndShowNewsWindow(string path)
    {
        // Checked before anything is marked, so a second tap during closing neither marks the item
        // again nor opens another popup.
        if (GiftsNewsManager is not { } news || NewsData is not { } item || IsClosing)
            return;
        if (DontShowAgain)
            news.NeverShowNewsAgain(item._id);
        // This popup is done with either way, so it's a skip even on the way to the rewards, where
        // the same item can still be marked as rated.
        news.MarkNewsToNotShowAgain(item._id, Const.MARK_NEWS_TYPE_VALUE_SKIP);
        Close(_ => WindowsManager.Open<NewsWindowController>(path, UILayer.POPUP)?.Init(item, null, null));
    }
}
