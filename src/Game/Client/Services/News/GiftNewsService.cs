/*
 * Fetches the news, marks it as read, and lists and claims gifts. The news calls report through
 * callbacks that may be null, whereas the gift calls return tasks that end in a ServiceException
 * on failure.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

public sealed class GiftNewsService : BaseService
{
    /// <summary>Hands the news to the <see cref="GiftsNewsManager"/> before it calls back.</summary>
    public void GetNews(Action<ResponseError?>? callback) => DefaultGetHelper<List<NewsData>>("/news", (error, news) =>
    {
        // On an error the manager isn't called, so a failed fetch doesn't replace its news.
        if (error == null)
            ServiceLocator.Require<GiftsNewsManager>().PopulateNews(news);
        callback?.Invoke(error);
        if (error != null)
            LogManager.LogError(error.message);
    });

    public void MarkNewsAsRead(Action<ResponseError?>? callback, Dictionary<string, string> body) =>
        DefaultPostHelper("/settings/mark-news-as-read", body, callback, silent: true);

    public Task<GetGiftsAndNewsResponse?> GetGiftsAndNewsAsync() => DefaultGetHelper<GetGiftsAndNewsResponse>("/gifts", body: null);

    /// <summary>
    /// Only the gift's UID goes out, under the key gift_uid.
    /// </summary>
    public Task<ClaimGiftResponse?> ClaimGiftAsync(Gift gift) => DefaultPostHelper<ClaimGiftResponse>("/gifts/claim", new { gift_uid = gift.UID }, once: true);
}
