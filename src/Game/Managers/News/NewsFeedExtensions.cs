/*
 * Reads the news list from a bundled text asset and registers notifications for it. GetNewsFeed
 * deserializes the asset's JSON and passes its list to StoreNewsNotifications, which adds a
 * notification for an id only when NotificationsManager counts none for it, so loading again adds
 * no second one while the first is held.
 */
using Brask.Events;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client.Model;

public static class NewsFeedExtensions
{
    extension(NewsFeed)
    {
        /// <summary>The news that were installed with the game.</summary>
        /// <param name="userId">Everybody reads the same ones.</param>
        public static NewsFeed? GetNewsFeed(string userId)
        {
            if (Assets.Load<TextFile>("news") is not { } file || JsonConvert.DeserializeObject<NewsFeed>(file.Text) is not { } feed)
                return null;
            NewsFeed.StoreNewsNotifications(feed.News);
            return feed;
        }

        /// <summary>Marks what the player hasn't seen yet.</summary>
        public static void StoreNewsNotifications(List<NewsData>? newsList)
        {
            if (newsList == null)
                return;
            var notifications = NotificationsManager.Instance;
            // Ids that drop out of a non-empty list keep their notifications; only an empty list
            // clears them.
            if (newsList.Count == 0)
                notifications.RemoveAllNotifications(NotificationType.NEWS);
            foreach (var news in newsList)
            {
                if (notifications.GetNotificationsCountForID(NotificationType.NEWS, news._id) == 0)
                    notifications.StoreNewNotification(NotificationType.NEWS, news._id, true);
            }
        }
    }
}
