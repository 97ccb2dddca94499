/*
 * Shows a gift as a line in the mailbox: its subject, sender, time, icon and whether it is new.
 * Init stores the config and draws the cell; a click opens the message with the same config, so
 * its OnClaim goes along, and then redraws only the banner.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A letter in the list. A click opens it beside the list.</summary>
public sealed class MailCellController : UIComponentBase
{
    public sealed class Config
    {
        public Gift? Gift;

        /// <summary>Its things were taken, or it was thrown away.</summary>
        public Action<Gift>? OnClaim;
    }

    [Stored] private Label? _Subject = null;
    [Stored] private Label? _From = null;
    [Stored] private SceneObject? _MailIcon = null;
    [Stored] private SceneObject? _RewardIcon = null;
    [Stored] private Label? _Timestamp = null;
    [Stored] private SceneObject? _NewBanner = null;

    private Config? _config;

    public void Init(Config config)
    {
        _config = config;
        SetUpView();
    }

    /// <summary>
    /// A cell without a gift matches null.
    /// </summary>
    public bool Shows(Gift? gift) => _config?.Gift == gift;

    public void SetUpView()
    {
        if (_config?.Gift is not { } gift)
        {
            LogManager.LogError("SetUpView: Invalid gift.");
            return;
        }
        _Subject.SafeSetText(gift.Subject);
        _From.SafeSetText(gift.From);
        _Timestamp.SafeSetText(gift.FormattedTimestamp());
        // Just one of the two icons shows: the reward icon from one item up, the mail icon at
        // zero.
        _RewardIcon.SafeSetActive(gift.Items.Count > 0);
        _MailIcon.SafeSetActive(gift.Items.Count == 0);
        RefreshNewBanner();
    }

    /// <summary>
    /// A missing gift, or no answer for its UID, counts as not new.
    /// </summary>
    public void RefreshNewBanner() =>
        _NewBanner.SafeSetActive(_config?.Gift is { } gift && NotificationsManager.Instance.GetNotificationForID(NotificationType.MAIL, gift.UID) is true);

    [Handler]
    public void OnClick()
    {
        if (_config != null)
            WindowsManager.Open<MailMessageController>(Const.MAIL_MESSAGE_SCREEN_PREFAB, UILayer.POPUP)?.Init(_config);
        // Asked again after the message opens, in case that changed the notification.
        RefreshNewBanner();
    }
}
