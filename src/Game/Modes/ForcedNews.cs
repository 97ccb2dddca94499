using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Sarvik;

/// <summary>The news items that the hub shows by itself, as a popup or as a store checkout.</summary>
public static class ForcedNews
{
    private static GiftsNewsManager News => ServiceLocator.Require<GiftsNewsManager>();

    /// <summary>Shows the first queued item that may be shown. The items before it move to the end of the queue.</summary>
    public static void ShowNext()
    {
        for (int left = News.HasForcedNews ? News.SpecialNews.Count : 0; left > 0; left--)
        {
            var item = News.SpecialNews.Dequeue();
            if (MayShowOnReturn(item))
            {
                Show(item);
                return;
            }

            News.SpecialNews.Enqueue(item);
        }
    }

    /// <summary>The queued items that are shown at login, in queue order.</summary>
    public static List<NewsData> GetStartupItems() => News.HasForcedNews ? [.. News.SpecialNews.Where(MayShowOnStartup)] : [];

    public static void RemoveFromQueue(NewsData item) => News.SpecialNews = new(News.SpecialNews.Where(queued => queued._id != item._id));

    public static NewsWindowController? OpenPopup(NewsData item, Action<WindowController>? onClose, Action<bool>? onGoingToFeature)
    {
        // The server may name a popup that only a newer client has.
        string path = Const.CONTEXTUAL_POPUP_DIR + item.Payload?.NewsPopupTemplate;
        var popup = UIPrefabsManager.UIPrefabExists(path) ? WindowsManager.Open<NewsWindowController>(path, UILayer.POPUP) : null;
        popup?.Init(item, onClose, onGoingToFeature);
        return popup;
    }

    private static bool MayShowOnStartup(NewsData item) =>
        item is { Category: GiftsNewsManager.CONTEXTUAL_POPUPS, Payload.ShowOnStartup: true } && News.CanShowNews(item);

    private static bool MayShowOnReturn(NewsData item) =>
        (item.Category is not (GiftsNewsManager.SPECIAL_NEWS or GiftsNewsManager.CONTEXTUAL_POPUPS) || HubMode.ShouldShowContextualPopup())
        && News.CanShowNews(item);

    private static void Show(NewsData item)
    {
        if (item.Payload is not { ProductId.Length: > 0 } offer)
        {
            OpenPopup(item, null, null);
            return;
        }

        using var store = new StoreController();
        store.RefreshStore();
        if (store.GetStoreProductById(offer.ProductId) is not { } product)
            return;

        News.SetNewsCooldown(item._id, offer.ClientCooldown);
        News.MarkNewsToNotShowAgain(item._id, Const.MARK_NEWS_TYPE_VALUE_SKIP);
        ServiceLocator.Require<IStoreManager>().ShowCheckoutScreenForProduct(product);
    }
}
