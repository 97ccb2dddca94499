/*
 * Supplies a scroll view with the manager's news and a slideshow with the pinned ones, and decides
 * what reading an item does. A messaging update leads to GetNews, which redraws both. Clicks on
 * rows, and on slideshow buttons without a link, arrive in OnReadNews, which follows the item's
 * link or opens the full view on the items that have none. The fields readable and openIndex keep
 * that list and position for stepping to a neighbour.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>The list of all news, under a slideshow of the pinned ones.</summary>
public sealed class NewsFeedController : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView _Feed = null!;
    [Stored] private VisualAdsTabsController? _Slideshow = null;
    [Stored] private SceneObject? _Loading = null;
    [Stored] private SceneObject? _EmptyMessage = null;

    /// <summary>The items without a link, which open in the full view.</summary>
    private List<NewsData> readable = [];
    /// <summary>
    /// Position in readable, not in News, of the item last opened; -1 if it was not found.
    /// </summary>
    private int openIndex;

    /// <summary>
    /// Asks the manager on each access, so an index holds only as long as the manager's list stays
    /// the same.
    /// </summary>
    public List<NewsData> News => ClientManager.Instance == null ? [] : Manager.News;

    private static GiftsNewsManager Manager => ServiceLocator.Require<GiftsNewsManager>();

    public static string GetNewsCellLink(NewsData item) => item.Payload?.CellLink ?? "";

    public int CellCount() => News.Count;

    public string GetCellPath(int index) => NewsHelper.NEWS_CELL_BASE_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => (cell as NewsCellController)?.Init(News[index], OnReadNews, Manager.IsNewsNew(News[index]._id));

    /// <summary>
    /// Redraws from what the manager holds and makes no request. NewsPopupController also calls it
    /// directly when its request has failed, which takes the loading sign away.
    /// </summary>
    public void GetNews()
    {
        _Loading.SafeSetActive(false);
        _EmptyMessage.SafeSetActive(News.Count == 0);
        _Slideshow?.Init(CreateVisualAds());
        readable = News.FindAll(item => GetNewsCellLink(item).Length == 0);
        _Feed.SetDirty();
    }

    /// <summary>Follows the item's link, or opens it in the full view.</summary>
    public void OnReadNews(NewsData item)
    {
        OnNewsRead(item);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_NEWS_READ);
        if (GetNewsCellLink(item) is { Length: > 0 } link)
        {
            DeepLinksManager.GoTo(link);
            return;
        }

        // By id: the list may show the items of an earlier answer. The view keeps its list even if a new one arrives.
        var items = readable = News.FindAll(other => GetNewsCellLink(other).Length == 0);
        // With news A, B and C, where only B has a link, the list is A and C, so C gets index 1.
        openIndex = items.FindIndex(other => other._id == item._id);
        // An item that is no longer in the news gives -1, and no window opens.
        if (openIndex >= 0)
            WindowsManager.Open<NewsViewController>(NewsHelper.NEWS_VIEW_POPUP_PREFAB, UILayer.POPUP)?.Init(items, openIndex, index => MarkRead(items[index]));
    }

    /// <summary>
    /// Removes the notification only. The manager's read status is set by the row's click or by
    /// MarkRead.
    /// </summary>
    public void OnNewsRead(NewsData item) => NotificationsManager.Instance.RemoveNotification(NotificationType.NEWS, item._id);

    /// <summary>
    /// Unlike the overload for an item, this goes through MarkRead and so sets the read status too.
    /// The index counts in readable.
    /// </summary>
    public void OnNewsRead(int index) => MarkRead(readable[index]);

    [Handler]
    public void OnClickPreviousNews() => OpenNeighbour(-1);

    [Handler]
    public void OnClickNextNews() => OpenNeighbour(1);

    public void ShowNewsView(NewsData item)
    {
        OnReadNews(item);
        // Has to follow OnReadNews, which removes the item's notification and would undo this.
        NotificationsManager.Instance.StoreNewNotification(NotificationType.NEWS, item._id, false);
    }

    protected override void OnCreate() => _Feed.Delegate = this;

    protected override void OnEnable() => Listen(GameEventsConstants.ON_MESSAGING_UPDATE, GetNews);

    protected override void OnDisable() => this.StopListening(GameEventsConstants.ON_MESSAGING_UPDATE);

    /// <summary>
    /// Uses Get, not Require, so a missing loader is passed over while the feed is torn down.
    /// </summary>
    protected override void OnDestroy() => ServiceLocator.Get<IAsyncImageLoaderManager>()?.ClearDLC();

    private void MarkRead(NewsData item)
    {
        OnNewsRead(item);
        // Comes before the broadcast, because the rows answer it by asking the manager for this
        // status.
        Manager.UpdateNewsReadStatus(item._id);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_NEWS_READ);
    }

    private void OpenNeighbour(int step)
    {
        // The count is added because % keeps the sign in C#: with three items, stepping back from
        // 0 gives (0 - 1 + 3) % 3 = 2. Max turns a -1 from a failed search into 0, and the check
        // above avoids a division by zero.
        if (readable.Count > 0)
            ShowNewsView(readable[(Math.Max(0, openIndex) + step + readable.Count) % readable.Count]);
    }

    /// <summary>
    /// The highest priority comes first, a missing payload counts as 0, and equal priorities keep
    /// the manager's order because the sort is stable.
    /// </summary>
    private List<VisualAdsCellController.VisualAdConfig> CreateVisualAds() =>
    [
        .. News.Where(item => item.IsPinned).OrderByDescending(item => item.Payload?.PinPriority ?? 0).Select(item => new VisualAdsCellController.VisualAdConfig
        {
            PrefabPath = item.Payload?.VisualAdLayout is { Length: > 0 } layout ? layout : VisualAdsCellController.DEFAULT_LAYOUT,
            HeaderText = LocalizeText(item.Title),
            SubHeaderText = LocalizeText(item.Description),
            ImagePath = item.Image,
            ExpiresAt = item.Payload?.Timer ?? 0,
            Buttons = VisualAdsCellController.CreateButtonConfigs(item.Payload?.Buttons),
            News = item,
            OnClickRead = OnReadNews,
        }),
    ];
}
