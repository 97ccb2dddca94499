using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>The number of messages in the clan's chat that the player hasn't seen.</summary>
public sealed class NotificationsClanChatController : NotificationsListenerController
{
    private MessagingManager? followed;

    protected override int GetNotificationCount(object? config) => ChatMessageListNavigation.CountUnread();

    protected override void OnStart()
    {
        base.OnStart();
        // Who has just joined may get the messages before he hears since when he is a member.
        this.Listen(GameEventsConstants.USER_STATS_UPDATED, ForceNotificationUpdate);
        followed = ServiceLocator.Get<MessagingManager>();
        followed?.OnChatMessagesReceived += OnMessageReceived;
    }

    protected override void OnDestroy() => followed?.OnChatMessagesReceived -= OnMessageReceived;

    private void OnMessageReceived(ChatType type, ChatChannel? channel, ChatMessage? message)
    {
        if (type == ChatType.Guild)
            ForceNotificationUpdate();
    }
}
