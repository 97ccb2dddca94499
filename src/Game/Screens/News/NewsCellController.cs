/*
 * Shows one news item as a row of the feed, with its texts, icon, link symbol and badge for new
 * items. NewsFeedController calls Init when it binds the cell and passes the callback that a click
 * ends in. While enabled, the row listens for the news-read event and asks the manager again
 * whether its badge should stay.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>A row of the news feed.</summary>
public sealed class NewsCellController : ScrollViewCell
{
    [Stored] private Label _Title = null!;
    [Stored] private Label _Description = null!;
    [Stored] private Label _Type = null!;
    [Stored] private Label _Date = null!;
    [Stored] private OpacityGroup _LabelGroup = null!;
    [Stored] private Label _Label = null!;
    [Stored] private Image _Icon = null!;
    [Stored] private Image _LinkIcon = null!;
    [Stored] private SceneObject _NewBadge = null!;

    /// <summary>
    /// Null until the first Init. The row can be enabled before that, so UpdateNotification checks
    /// for it.
    /// </summary>
    private NewsData? item;
    private Action<NewsData>? onRead;

    private static GiftsNewsManager Manager => ServiceLocator.Require<GiftsNewsManager>();

    public void Init(NewsData item, Action<NewsData>? onRead, bool isNew)
    {
        (this.item, this.onRead) = (item, onRead);
        _Title.Text = LocalizeText(item.Title);
        _Description.Text = LocalizeText(item.Description);
        // An empty label is hidden by opacity, which leaves its object active.
        _LabelGroup.Alpha = item.Label.Length > 0 ? 1 : 0;
        _Label.Text = LocalizeText(item.Label);
        _Type.Text = LocalizeText(NewsHelper.GetTypeId(item));
        _Date.Text = NewsHelper.GetDateText(item);
        _Icon.Sprite = UIPrefabsManager.LoadSpriteOrDefault(NewsHelper.COMMON_ICONS_DIR + item.Icon, NewsHelper.NEWS_ICON_DEFAULT);
        _NewBadge.Active = isNew;
        SetLinkType();
        // Only a new item gets a notification; the feed's OnNewsRead removes it by the same type
        // and id.
        if (isNew)
            NotificationsManager.Instance.StoreNewNotification(NotificationType.NEWS, item._id, true);
    }

    public void UpdateNotification() => _NewBadge.Active = item != null && Manager.IsNewsNew(item._id);

    public void SetLinkType()
    {
        string link = item == null ? "" : NewsFeedController.GetNewsCellLink(item);
        _LinkIcon.Sprite = UIPrefabsManager.LoadSprite(
            link.Length == 0 ? NewsHelper.ICON_LINK_DEFAULT
            : link.StartsWith(Const.HTTP_HEADER, StringComparison.Ordinal) ? NewsHelper.ICON_LINK_EXTERNAL
            : NewsHelper.ICON_LINK_INTERNAL);
    }

    [Handler]
    public void OnClickRead()
    {
        if (item == null || onRead == null)
            return;

        // The manager must know of the reading before onRead runs: the feed's callback broadcasts
        // the event on which the rows ask the manager about their badges.
        if (_NewBadge.Active)
            Manager.UpdateNewsReadStatus(item._id);
        onRead(item);
    }

    protected override void OnEnable()
    {
        Listen(GameEventsConstants.ON_NEWS_READ, UpdateNotification);
        // Catches up on items read while the row was disabled and not listening.
        UpdateNotification();
        Get<ButtonBaseController>()?.SetState(ButtonState.ACTIVE);
    }

    protected override void OnDisable() => this.StopListening(GameEventsConstants.ON_NEWS_READ);
}
