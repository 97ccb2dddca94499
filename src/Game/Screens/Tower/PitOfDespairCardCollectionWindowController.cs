/*
 * Shows the hero collection as a window that can be left and restored. Configure and Init keep the
 * config and hand its scroll position and filter to the collection, and WinConfig gives the same
 * object back with the current position. OnBackButton uses that config to decide where the player
 * goes next.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's heroes with their health in the tower.</summary>
public sealed class PitOfDespairCardCollectionWindowController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>Going back leaves the hero view.</summary>
        public bool ModeReturn;

        /// <summary>The windows that going back reopens.</summary>
        public TransitionWindowsInfo? PreviousWindowsState;

        /// <inheritdoc cref="SimpleCardCollectionController.Config.NormalizedPosition"/>
        public float NormalizedPosition = 1;
        public MercenaryFilterScreenController.FilterConfig? FilterConfig;
    }

    [Stored] private SimpleCardCollectionController cardCollectionController = null!;

    private Config config = new();

    public WindowConfig WinConfig
    {
        get
        {
            // The position is read only when the config is asked for, so a window reopened with it
            // starts where the player had scrolled to.
            config.NormalizedPosition = cardCollectionController.GetScrollViewVerticalNormalizedPosition();
            return config;
        }
    }

    /// <summary>
    /// A null config, or one of another type, gives the defaults.
    /// </summary>
    public void Configure(WindowConfig? config) => Init(config as Config ?? new());

    public void Init(Config config)
    {
        this.config = config;
        cardCollectionController.Init(new()
        {
            SortButton = _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(OverlayWidgetConfig.WidgetType.SortButton),
            NormalizedPosition = config.NormalizedPosition,
            FilterConfig = config.FilterConfig,
        });
    }

    public override void OnBackButton()
    {
        // A second press while the window closes would open the next screen twice.
        if (IsClosing)
            return;
        base.OnBackButton();
        if (config.ModeReturn)
            HubMode.ShowHubMode(new());
        else
            config.PreviousWindowsState?.OpenWindows();
    }
}
