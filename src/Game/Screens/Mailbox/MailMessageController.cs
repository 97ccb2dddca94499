/*
 * Shows one gift as a letter in one of two layouts, chosen by whether it holds items, and lets the
 * player claim it. Init stores the config and SetUpView fills the window from it. Both the claim
 * and the delete button go through Claim, which asks the server first and changes the window only
 * in the answer's callback. The config is the only state kept, so until Init has run the buttons
 * do nothing.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An open letter, with or without things to take.</summary>
public sealed class MailMessageController : SarvikWindowController
{
    [Stored] private SceneObject? _RewardGroup = null;
    [Stored] private Label? _RewardHeader = null;
    [Stored] private Label? _RewardMessage = null;
    [Stored] private UIItemRewardListView? _RewardList = null;
    [Stored] private SceneObject? _RewardClaimButton = null;
    [Stored] private SceneObject? _RewardBackButton = null;
    [Stored] private SceneObject? _RewardClaimedButtonState = null;
    [Stored] private SceneObject? _TextGroup = null;
    [Stored] private Label? _TextHeader = null;
    [Stored] private Label? _TextMessage = null;

    private MailCellController.Config? _config;

    [SampleScreen(Player = "AfterTutorial")]
    public static void Letter() => WindowsManager.Open<MailMessageController>(Const.MAIL_MESSAGE_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
    {
        Gift = new("ID_MAIL_KEY_SUBJECT", "ID_MAIL_KEY_FROM", "ID_MAIL_KEY_MESSAGE") { Items = [new() { Key = "sc", Quantity = 500 }, new() { Key = "item_lamp_oil", Quantity = 1 }] },
    });

    public void Init(MailCellController.Config config)
    {
        _config = config;
        SetUpView();
    }

    public void SetUpView()
    {
        if (_config?.Gift is not { } gift)
        {
            LogManager.LogError("Invalid config or gift.");
            return;
        }
        // Just one of the two groups is shown, so the subject and message below must go to the
        // labels of that same group.
        bool hasItems = gift.Items.Count > 0;
        _RewardGroup.SafeSetActive(hasItems);
        _TextGroup.SafeSetActive(!hasItems);
        (hasItems ? _RewardHeader : _TextHeader).SafeSetText(gift.Subject);
        (hasItems ? _RewardMessage : _TextMessage).SafeSetText(gift.Message);
        // FindCard swaps a talisman's entry for its own card before the list sees it.
        if (hasItems)
            _RewardList?.Init([.. gift.Items.Select(FindCard)], null);
        ShowClaimed(false);
        // Showing the letter is enough to mark it as seen; whether it is claimed plays no part.
        NotificationsManager.Instance.MarkAsSeen(NotificationType.MAIL, gift.UID);
    }

    /// <summary>A click next to the letter closes it. On another one in the list, it opens that.</summary>
    [Handler]
    public void OnClickOutside()
    {
        var hits = new List<Graphic>();
        // The hits are collected before OnBackButton, while this window is still open and the
        // screen is as the player clicked it.
        Pointer.HitsAt(Input.PointerPosition, hits);
        OnBackButton();
        var letter = hits.Select(static hit => hit.GetInParents<MailCellController>()).FirstOrDefault(static cell => cell != null);
        // With no cell under the pointer the left side is null, which is not equal to false, so
        // nothing opens. The cell of this very letter answers true, and then the click only closes
        // the window.
        if (letter?.Shows(_config?.Gift) == false)
            letter.OnClick();
    }

    [Handler]
    public void OnClickClaim() => Claim(() => ShowClaimed(true));

    /// <summary>
    /// Deleting also claims the gift. It differs only in that the window closes after the answer,
    /// where OnClickClaim switches the buttons.
    /// </summary>
    [Handler]
    public void OnClickDelete() => Claim(Close);

    // A talisman is no item: it has a card of its own.
    private static IConsumable FindCard(GiftItem item) =>
        Talisman.GetTalismanDrop(item.Key) is var talisman && talisman.GetGameData() != null ? talisman : item;

    private void Claim(Action onClaimed)
    {
        if (_config?.Gift is not { } gift)
            return;
        CallServer<ClaimGiftResponse>(done => ServiceLocator.Require<GiftsNewsManager>().ClaimGift(gift, done), _ =>
        {
            // The window is updated first, then the config's listener hears of it, which for the
            // mailbox means rebuilding its list.
            onClaimed();
            _config.OnClaim?.Invoke(gift);
        });
    }

    private void ShowClaimed(bool isClaimed)
    {
        _RewardClaimButton.SafeSetActive(!isClaimed);
        _RewardBackButton.SafeSetActive(isClaimed);
        _RewardClaimedButtonState.SafeSetActive(isClaimed);
    }
}
