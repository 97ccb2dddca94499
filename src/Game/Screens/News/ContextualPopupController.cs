/*
 * Fills a popup with one news item and follows its links. Init sets the texts, starts loading the
 * picture in a routine, shows buttons if there are links, and tells the manager that the item was
 * shown. The routine may first probe a localized picture over the web, so the picture can appear
 * later than the text. OnDestroy stores the final mark, which decides between skipping the item
 * and never showing it again.
 */
using System.Globalization;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>A news item that the hub shows by itself: a picture, a line of text and up to three links.</summary>
public sealed class ContextualPopupController : NewsWindowController
{
    public const string BlankString = " ";

    /// <summary>
    /// LoadBackground waits for the probe before it loads any picture, so this also limits how long
    /// a slow host can hold the picture back.
    /// </summary>
    private static readonly TimeSpan probeTimeout = TimeSpan.FromSeconds(5);

    [Stored] private UIImage _Background = null!;
    [Stored] private Label? _Header = null;
    [Stored] private Label _SubHeader = null!;
    [Stored] private SceneObject _ButtonContainer = null!;

    /// <summary>
    /// Created by the first ToggleButtons call and then reused; stays null for an item without
    /// links.
    /// </summary>
    private LinkButtons? buttons;

    [SampleScreen(Player = "Veteran")]
    public static void ContextualPopup() => ForcedNews.OpenPopup(new()
    {
        _id = "news_sample",
        Title = "ID_NEWS_FIRST_STAR_TITLE",
        Description = "ID_NEWS_FIRST_STAR_DESC",
        Image = "server/pictures/news_first_star.png",
        Payload = new() { NewsPopupTemplate = "23.0_Generic", Buttons = { ["ID_NEWS_SHOW_ME"] = "sarvik://MercenaryCollection" } },
    }, null, null);

    /// <summary>Whether a web address answers with success.</summary>
    public static async Task<bool> IsValidURL(string address)
    {
        try
        {
            using var timeout = new CancellationTokenSource(probeTimeout);
            // Returns once the headers are in. The status is all that is needed, so the picture's
            // body is not waited for here.
            using var response = await PlainHttp.Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, timeout.Token);
            return response.IsSuccessStatusCode;
        }
        catch (Exception error) when (PlainHttp.IsRequestFailure(error))
        {
            // A failed request counts as a missing address. Exceptions that the filter does not
            // accept still reach the caller.
            return false;
        }
    }

    public override void Init(NewsData item, Action<WindowController>? onComplete, Action<bool>? onGoingToFeature)
    {
        base.Init(item, onComplete, onGoingToFeature);
        _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, BlankString);
        Run(LoadBackground(item));
        _Header.SafeSetText(LocalizeText(item.Title));
        // The sentence about the hero is added only if the player owns a mercenary with the
        // payload's HeroId; otherwise the description stands alone.
        var hero = ServiceLocator.Get<MercenaryManager>()?.UserMercenaries.Mercenaries?.Find(owned => owned.ID == item.Payload?.HeroId);
        _SubHeader.Text = LocalizeText(item.Description)
            + (hero == null ? "" : " " + LocalizeText("ID_NEWS_ABOUT_HERO", RichText.Quote(hero.LocalizedCustomName)));
        if (item.Payload?.Buttons is { Count: > 0 } links)
            ToggleButtons(VisualAdsCellController.CreateButtonConfigs(links));

        GiftsNewsManager?.SetNewsCooldown(item._id, item.Payload?.ClientCooldown ?? 0);
        // Stored as soon as the item is shown, so a mark exists even when the app quits and
        // OnDestroy leaves out its own.
        GiftsNewsManager?.MarkNewsToNotShowAgain(item._id, Const.MARK_NEWS_TYPE_VALUE_SKIP);
    }

    public void ToggleButtons(List<VisualAdsCellController.ButtonConfig> configs) => (buttons ??= CreateButtons()).Show(configs);

    protected override void OnDestroy()
    {
        // NewsData is null if Init never ran, and then there is nothing to mark. An item without a
        // payload counts as not repeatable and gets the lasting mark.
        if (NewsData is { } item && !App.Quitting)
            GiftsNewsManager?.MarkNewsToNotShowAgain(
                item._id, item.Payload?.IsRepeatable == true ? Const.MARK_NEWS_TYPE_VALUE_SKIP : Const.MARK_NEWS_TYPE_VALUE_NEVER_AGAIN);
        base.OnDestroy();
    }

    private IEnumerator<Wait> LoadBackground(NewsData item)
    {
        string image = item.Image;
        // An empty path is not probed; LoadImage turns it into the default image.
        if (item.Payload?.IsImageLocalized == true && image.Length > 0)
        {
            string localized = Sarvik.Managers.GiftsNewsManager.GetLocalizedImageURL(NewsHelper.GetContentURL(image));
            var exists = IsValidURL(localized);
            // Yields until the task has ended, so reading Result below does not block the game.
            yield return Wait.For(exists);
            if (exists.Result)
                image = localized;
        }

        NewsHelper.LoadImage(_Background, image, null);
    }

    private LinkButtons CreateButtons()
    {
        var created = new LinkButtons(Const.CONTEXTUAL_POPUPS_BUTTON, _ButtonContainer, OpenLink);
        foreach (var (index, button) in created.Buttons.Index())
        {
            // The override's keys are button positions written as text: key "1" with the value
            // "ACTIVE" sets the second button. Without a payload or key the name is null, the
            // parse fails, and the button keeps its state.
            string? name = NewsData?.Payload?.ButtonStateOverride.GetValueOrDefault(index.ToString(CultureInfo.InvariantCulture));
            // TryParse also accepts any number as text, such as "99", so IsDefined has to reject
            // values that name no state.
            if (Enum.TryParse(name, out ButtonState state) && Enum.IsDefined(state))
                button.SetState(state);
        }

        return created;
    }

    private void OpenLink(string link)
    {
        // The listener is told before the deep link runs, since following the link may replace
        // this window.
        OnGoingToFeature?.Invoke(true);
        DeepLinksManager.GoTo(link);
    }
}
