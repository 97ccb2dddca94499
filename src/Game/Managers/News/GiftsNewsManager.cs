using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;

namespace Brask.Sarvik.Managers;

/// <summary>The gifts in the player's mailbox and the news, with their badges.</summary>
public sealed partial class GiftsNewsManager
{
    public List<Gift> MailGifts { get; } = [];

    /// <summary>The rewards of quest events, which are claimed on the event's screen.</summary>
    public List<Gift> QuestGifts { get; } = [];

    private static GiftNewsService Service => ServiceLocator.Require<GiftNewsService>();

    private static NotificationsManager Badges => NotificationsManager.Instance;

    public void GetGiftsAndNews(Action<ResponseError?, GetGiftsAndNewsResponse?>? callback) =>
        ManagerRequests.Run(
            () => Service.GetGiftsAndNewsAsync(),
            failureLog: null,
            reply =>
            {
                PopulateGifts(reply.Gifts);
                PopulateNews(reply.NewsData);
            },
            callback);

    /// <summary>For the badges: letters also come while the player looks at something else, such as a season's rewards.</summary>
    public void GetGifts() => ManagerRequests.Run(() => Service.GetGiftsAndNewsAsync(), failureLog: null, reply => PopulateGifts(reply.Gifts), callback: null);

    /// <summary>Also hands the gift's heroes and talismans to their managers. For a null gift the callback gets (null, null).</summary>
    public void ClaimGift(Gift? gift, Action<ResponseError?, ClaimGiftResponse?>? callback)
    {
        if (gift == null)
        {
            callback?.Invoke(null, null);
            return;
        }

        ClientUtils.RunAsync(() => Service.ClaimGiftAsync(gift), (error, reply) =>
        {
            if (error == null)
            {
                InventoryManager.UpdateClientWithoutItems(reply?.drops ?? [], "gift_claim");
                MailGifts.RemoveAll(held => held.UID == gift.UID);
                QuestGifts.RemoveAll(held => held.UID == gift.UID);
                Badges.RemoveNotification(NotificationType.MAIL, gift.UID);
            }

            callback?.Invoke(error, reply);
        });
    }

    public void PopulateGifts(List<Gift>? gifts)
    {
        QuestGifts.Clear();
        MailGifts.Clear();
        if (gifts == null)
            return;
        foreach (var gift in gifts)
            (string.IsNullOrEmpty(gift.Payload?.EventId) ? MailGifts : QuestGifts).Add(gift);
        UpdateGiftBadges(NotificationType.MAIL, MailGifts);
        UpdateGiftBadges(NotificationType.QUEST, QuestGifts);
    }

    private static void UpdateGiftBadges(NotificationType type, List<Gift> gifts)
    {
        if (gifts.Count == 0)
            Badges.RemoveAllNotifications(type);
        // A contest's gift moves to the mail when the contest ends.
        foreach (string id in Badges.GetNotificationsForType(type)!.Keys.Except(gifts.Select(gift => gift.UID)).ToList())
            Badges.RemoveNotification(type, id);
        gifts.ForEach(gift => AddBadge(type, gift.UID));
    }

    private static void AddBadge(NotificationType type, string id)
    {
        if (Badges.GetNotificationsCountForID(type, id) == 0)
            Badges.StoreNewNotification(type, id, true);
    }
}
