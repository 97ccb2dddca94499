/*
 * Fills one page of the slideshow from a config: headers, picture, countdown and buttons. Init
 * keeps the config because clicks and OnEnable need it later. A clicked button finds its entry by
 * position and either follows the link or hands the news item to the config's callback. The
 * countdown is checked again whenever the page is enabled, as the time may have run out while it
 * was hidden.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>A page of the slideshow: a picture with headers, a countdown and buttons.</summary>
public class VisualAdsCellController : TabViewCell
{
    /// <param name="Text">A text id or plain text.</param>
    /// <param name="Link">Empty opens the news item itself.</param>
    public sealed record ButtonConfig(string Text, string Link);

    /// <summary>
    /// The header texts must be localized already, since SetHeaders shows them as they are. Button
    /// texts are localized only when the buttons are made.
    /// </summary>
    public sealed class VisualAdConfig
    {
        /// <summary>The layout's name, with which the template's path ends.</summary>
        public string PrefabPath = DEFAULT_LAYOUT;
        public string HeaderText = "";
        public string SubHeaderText = "";
        public string ImagePath = "";

        /// <summary>A Unix timestamp in seconds; 0 for none.</summary>
        public double ExpiresAt;
        public List<ButtonConfig> Buttons = [];
        public NewsData? News;
        /// <summary>
        /// Receives News when a button without a link is clicked; if either is null, the click does
        /// nothing.
        /// </summary>
        public Action<NewsData>? OnClickRead;
    }

    public const string DEFAULT_LAYOUT = "Generic";

    [Stored] protected TimerWidgetController? _Timer;

    [Stored] private SceneObject? _HeaderGroup = null;
    [Stored] private Label? _Header = null;
    [Stored] private Label? _SubHeader = null;
    [Stored] private UIImage? _Image = null;
    [Stored] private SceneObject? _Spinner = null;
    [Stored] private SceneObject? _ButtonContainer = null;

    /// <summary>
    /// Null before Init and after Init(null); OnClickButton and OnEnable then do nothing.
    /// </summary>
    private VisualAdConfig? config;

    /// <summary>
    /// The key becomes the text and the value the link, so two buttons of one item can't share a
    /// text. Null gives an empty list.
    /// </summary>
    public static List<ButtonConfig> CreateButtonConfigs(Dictionary<string, string>? buttons) =>
        [.. (buttons ?? []).Select(button => new ButtonConfig(button.Key, button.Value))];

    public virtual void Init(VisualAdConfig? config)
    {
        this.config = config;
        if (config == null)
            return;

        SetHeaders(config);
        SetImage(config);
        SetTimer(config);
        CreateButtons(config);
    }

    public virtual void SetTimer(VisualAdConfig config)
    {
        // An ExpiresAt of 0 is already in the past, so an ad without an end time shows no
        // countdown.
        bool isRunning = ServiceLocator.Require<ITimeProvider>().GetUTCTime() < config.ExpiresAt;
        _Timer?.Object.Active = isRunning;
        if (isRunning)
            _Timer?.Init(config.ExpiresAt, null, NewsHelper.TIMER_FORMAT);
    }

    /// <summary>
    /// The index is a position in config.Buttons and must lie within it.
    /// </summary>
    public void OnClickButton(int index)
    {
        if (config?.Buttons[index].Link is { Length: > 0 } link)
            DeepLinksManager.GoTo(link);
        else if (config?.News is { } item)
            config.OnClickRead?.Invoke(item);
    }

    protected override void OnEnable()
    {
        if (config != null)
            SetTimer(config);
    }

    private void SetHeaders(VisualAdConfig ad)
    {
        // The group goes only when both texts are empty; a single one keeps it visible.
        _HeaderGroup.SafeSetActive(ad.HeaderText.Length > 0 || ad.SubHeaderText.Length > 0);
        _Header.SafeSetText(ad.HeaderText);
        _SubHeader.SafeSetText(ad.SubHeaderText);
    }

    private void SetImage(VisualAdConfig ad) => NewsHelper.LoadImage(_Image, ad.ImagePath, _Spinner);

    private void CreateButtons(VisualAdConfig ad)
    {
        // Makes a button for each entry, also for those with an empty link, which open the news
        // item. LinkButtons hides such entries instead.
        foreach (var (index, link) in ad.Buttons.Index())
        {
            // Without a container or template no later button could be made either, so the loop
            // ends here.
            if (_ButtonContainer == null || UIPrefabsManager.Load<ButtonBaseController>(NewsHelper.MESSAGING_VISUAL_ADS_BUTTON) is not { } button)
                return;

            button.Object.SetParent(_ButtonContainer);
            button.SetText(LocalizeText(link.Text));
            // The loop variable is new in each round, so each listener keeps its own index.
            button.onClick.Add(() => OnClickButton(index));
        }
    }
}
