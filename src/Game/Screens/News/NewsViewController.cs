/*
 * Shows one item of a list in full and pages through the list in a circle. Init fills the window,
 * and TurnPage calls it again for each further page with the same list and callback. The callback
 * receives positions in that list: for the page left and the page entered on each turn, and once
 * more for the current page when the window is destroyed. It must therefore cope with the same
 * index more than once.
 */
using System.Numerics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>Shows one news item in full, and pages through the others.</summary>
public sealed class NewsViewController : SarvikWindowController
{
    private const float FADE_SECONDS = 0.3f;

    [Stored] private Label _Header = null!;
    [Stored] private Label _Type = null!;
    [Stored] private Label _Date = null!;
    [Stored] private Label _Message = null!;
    [Stored] private UIImage? _Image = null;
    [Stored] private SceneObject? _Spinner = null;
    [Stored] private TimerWidgetController _Timer = null!;
    [Stored] private SceneObject _ButtonContainer = null!;
    [Stored] private ScrollArea _Scroll = null!;
    [Stored] private OpacityGroup _Page = null!;
    [Stored] private SceneObject[] _PagingButtons = [];

    private List<NewsData> items = [];
    private int index;
    private Action<int>? onRead;
    private LinkButtons? buttons;

    [SampleScreen(Player = "Veteran")]
    public static void NewsMessage()
    {
        var manager = ServiceLocator.Require<GiftsNewsManager>();
        manager.GetNewsFromServer(_ => WindowsManager.Open<NewsViewController>(NewsHelper.NEWS_VIEW_POPUP_PREFAB, UILayer.POPUP)?.Init(manager.News, 0, null));
    }

    /// <param name="onRead">Called with the index of each item that is paged to, and of the one shown at the end.</param>
    public void Init(List<NewsData> items, int index, Action<int>? onRead)
    {
        // The list is kept by reference, not copied, and index must lie within it, so it can't be
        // empty.
        this.items = items;
        this.index = index;
        this.onRead = onRead;
        var item = items[index];
        NewsHelper.LoadImage(_Image, item.Image, _Spinner);
        _Header.Text = LocalizeText(item.Title);
        _Type.Text = LocalizeText(NewsHelper.GetTypeId(item));
        _Date.Text = NewsHelper.GetDateText(item);
        _Message.Text = LocalizeText(item.Message);
        // Without a payload the comparison with null is false and the timer is hidden, which is
        // why the ! below can't meet a null.
        _Timer.Object.Active = item.Payload?.Timer >= 1;
        if (_Timer.Object.Active)
            _Timer.Init(item.Payload!.Timer, null, LocalizeText("ID_NEWS_ENDS_IN") + " " + NewsHelper.TIMER_FORMAT);

        // Created once for the window. Later pages only refill the buttons, and Show hides those
        // the new item has no link for.
        buttons ??= new(NewsHelper.MESSAGING_VISUAL_ADS_BUTTON, _ButtonContainer, DeepLinksManager.GoTo);
        buttons.Show(VisualAdsCellController.CreateButtonConfigs(item.Payload?.Buttons));
        UIUtility.ToggleObjects(_PagingButtons, items.Count > 1);

        _Page.Alpha = 0;
        Tween.Opacity(_Page.Object, 1, FADE_SECONDS);
        // Momentum left from the previous page is stopped first, or it could carry the new text
        // away from the position set next.
        _Scroll.StopMoving();
        _Scroll.Normalized = Vector2.One;
    }

    [Handler]
    public void OnClickPrevious() => TurnPage(-1);

    [Handler]
    public void OnClickNext() => TurnPage(1);

    // However the window goes, also when a link replaces it, its item has been read.
    protected override void OnDestroy()
    {
        // If Init never ran, onRead is null and nothing is reported.
        if (!App.Quitting)
            onRead?.Invoke(index);
        base.OnDestroy();
    }

    private void TurnPage(int step)
    {
        // Wraps at both ends. With four items, back from 0 gives (0 - 1 + 4) % 4 = 3, and on from
        // 3 gives (3 + 1 + 4) % 4 = 0.
        int next = (index + step + items.Count) % items.Count;
        // The page being left is reported too, since Init reports nothing about the item the
        // window opened with. Both calls come before Init, which overwrites index.
        onRead?.Invoke(index);
        onRead?.Invoke(next);
        Init(items, next, onRead);
    }
}
