using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.Managers;

// The news, and which of them the player has read.
public sealed partial class GiftsNewsManager
{
    public const string SPECIAL_NEWS = "RATE_MY_APP";
    public const string CONTEXTUAL_POPUPS = "CONTEXTUAL";

    /// <summary>Pairs "id:1" (new) and "id:0" (read), separated by commas.</summary>
    private const string ReadStatusKey = "player_prefs_news_key";

    /// <summary>True for an item that has not been read.</summary>
    private readonly OrderedDictionary<string, bool> _NewsStatus = [];
    private bool hasLoadedNewsFromPreferences;

    /// <summary>There are popups that the hub should show.</summary>
    public bool HasForcedNews { get; set; }

    /// <summary>Newest first.</summary>
    public List<NewsData> News { get; private set; } = [];

    /// <summary>The popups, highest priority first. The hub takes them out and puts back those that it doesn't show.</summary>
    public Queue<NewsData> SpecialNews { get; set; } = [];

    /// <summary>Inserts the language before the extension of the address's file name: "a/b.png" becomes "a/b_de.png".</summary>
    public static string GetLocalizedImageURL(string imageUrl)
    {
        string path = imageUrl.Split('?', '#')[0];
        int hostStart = path.IndexOf("//", StringComparison.Ordinal);
        int lastSlash = path.LastIndexOf('/');
        bool endsWithHost = hostStart >= 0 && lastSlash == hostStart + 1;
        int dot = path.LastIndexOf('.');
        return LocalizationManager.Locale == "en" || endsWithHost || dot <= lastSlash ? imageUrl : imageUrl.Insert(dot, "_" + LocalizationManager.Locale);
    }

    public void GetNewsFromServer(Action<ResponseError?>? callback = null) => Service.GetNews(error =>
    {
        if (error == null)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_MESSAGING_UPDATE);
        else
            LogManager.LogError("Error getting gifts and news");
        callback?.Invoke(error);
    });

    /// <summary>Also sorts the given list, newest first.</summary>
    public void PopulateNews(List<NewsData>? news)
    {
        if (news == null)
            return;
        news.Sort((a, b) => b.Timestamp.CompareTo(a.Timestamp));
        News = news.FindAll(item => !IsSpecial(item));
        UpdateNewsBadges(news);
        if (news.Count > 0)
            SpecialNews = new(news.Where(IsSpecial).OrderByDescending(item => item.Payload?.Priority ?? 0));
        HasForcedNews = SpecialNews.Count > 0;
        LoadNewsReadStatus();
    }

    public void LoadNewsReadStatus()
    {
        News.ForEach(item => _NewsStatus.TryAdd(item._id, true));
        if (hasLoadedNewsFromPreferences || !Prefs.Has(ReadStatusKey))
            return;
        foreach (string pair in Prefs.GetText(ReadStatusKey).Split(','))
        {
            if (pair.Split(':') is not [var id, var flag])
                continue;
            _NewsStatus[id] = flag == "1";
            if (!_NewsStatus[id])
                Badges.RemoveNotification(NotificationType.NEWS, id);
        }

        hasLoadedNewsFromPreferences = true;
    }

    public bool IsNewsNew(string newsId) => _NewsStatus.GetValueOrDefault(newsId);

    /// <summary>Marks a listed item as read.</summary>
    public void UpdateNewsReadStatus(string newsId)
    {
        if (!_NewsStatus.ContainsKey(newsId))
            return;
        _NewsStatus[newsId] = false;
        Prefs.SetText(ReadStatusKey, string.Join(',', _NewsStatus.Select(status => $"{status.Key}:{(status.Value ? 1 : 0)}")));
        Prefs.Save();
    }

    private static bool IsSpecial(NewsData item) => item.Category is SPECIAL_NEWS or CONTEXTUAL_POPUPS;

    private void UpdateNewsBadges(List<NewsData> listed)
    {
        if (!hasLoadedNewsFromPreferences)
            News.ForEach(item => AddBadge(NotificationType.NEWS, item._id));
        var badged = Badges.GetNotificationsForType(NotificationType.NEWS) ?? [];
        foreach (string id in badged.Keys.Except(listed.Select(item => item._id)).ToList())
            Badges.RemoveNotification(NotificationType.NEWS, id);
    }
}
