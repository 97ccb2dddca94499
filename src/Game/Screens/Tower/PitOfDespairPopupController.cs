/*
 * Fills a message window from a Config that the caller passes to Init after opening it. Init
 * chooses between a layout with one text and one with two, and keeps the Config because the button
 * and the back handler read it later. The two ways out differ: the button runs OnClick, while
 * going back skips it and may lead to the hub.
 */
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig.WidgetType;

namespace Brask.Sarvik.UI;

/// <summary>Tells that the player has reached a checkpoint, or the top of the tower.</summary>
public sealed class PitOfDespairPopupController : SarvikWindowController
{
    public sealed class Config
    {
        public string Header = "";
        public string MainBody = "";

        /// <summary>Shown with <see cref="HasSubBody"/>.</summary>
        public string SubBody = "";
        public string ButtonLabel = "";
        public bool HasSubBody;
        public Action? OnClick;

        /// <summary>The top bar explains the tower. Otherwise it is hidden.</summary>
        public bool ShowTopBar;
        public bool GoToHubOnClose;
    }

    [Stored] private Label TitleText = null!;
    [Stored] private Label SingleContentText = null!;
    [Stored] private SceneObject SingleTextContainer = null!;
    [Stored] private SceneObject DoubleTextContainer = null!;
    [Stored] private Label DoubleContentText = null!;
    [Stored] private Label DoubleSubContentText = null!;
    [Stored] private ButtonBaseController Button = null!;

    /// <summary>
    /// The empty default lets the button and back handlers work even before Init.
    /// </summary>
    private Config config = new();

    public void Init(Config config)
    {
        this.config = config;
        if (config.ShowTopBar)
        {
            SetTopBarConfig(OverlayController.Config.Top("", [], right: [InfoButton]));
            _topBar.Live()?.GetWidgetInstance<TopBarInfoButton>(InfoButton)?.Init(PitOfDespairWindowController.OpenPodInfo);
        }
        TitleText.Text = config.Header;
        SingleTextContainer.Active = !config.HasSubBody;
        DoubleTextContainer.Active = config.HasSubBody;
        // Both layouts get the main text, since only the active container is seen.
        SingleContentText.Text = DoubleContentText.Text = config.MainBody;
        DoubleSubContentText.Text = config.SubBody;
        Button.SetText(config.ButtonLabel);
    }

    [Handler]
    public void OnButtonClicked()
    {
        // Once the window is closing, another tap must not run OnClick a second time.
        if (IsClosing)
            return;
        config.OnClick?.Invoke();
        Close();
    }

    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        base.OnBackButton();
        // The base class handles going back first; only then is the hub opened, if the Config asks
        // for it.
        if (config.GoToHubOnClose)
            HubMode.ShowHubMode(new());
    }
}
