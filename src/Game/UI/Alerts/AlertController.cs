/*
 * Fills an alert window from its config, builds its buttons and ties each press to closing. SetUp
 * does all of this, so it must run after the window is opened and before the player can use it.
 * From then on a click goes through Press and the back key through OnBackButton. Both ignore input
 * while the window is closing and run the chosen button's action before they move on to closing.
 */
using System.Numerics;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The window of an alert. Each of its buttons closes it.</summary>
public class AlertController : SarvikWindowController
{
    private const int BUTTONS_ON_BOARD = 2;
    private const float WIDTH_FOR_BUTTON = 206;

    /// <summary>An alert with a layout of its own for the top bar.</summary>
    public sealed class SarvikAlertConfig : Alert.Config
    {
        public OverlayController.Config? OverlayConfig;
    }

    [Stored] protected UIRect ButtonLayoutParent = null!;
    [Stored] protected Label Title = null!;
    [Stored] protected Label Message = null!;
    protected Alert.Config? _config;

    /// <summary>The button that Enter presses, though there are others.</summary>
    public ButtonBaseController? EnterButton { get; private set; }

    /// <summary>
    /// Call this once per window: buttons are only ever added, so a second call would put a new set
    /// beside the first.
    /// </summary>
    public virtual void SetUp(Alert.Config config)
    {
        _config = config;
        if (config is SarvikAlertConfig { OverlayConfig: { } layout })
        {
            _OverlayConfig = layout;
            SetTopBarConfig();
        }
        Title.Text = config.Title;
        Message.Text = config.Message;
        if (_WindowAnimator != null)
            _WindowAnimator.AutoPlay = config.AutoPlayAnimation;
        if (config.HideBackButton)
            HideInTopBar(OverlayWidgetConfig.WidgetType.BackButton);
        if (config.HideHomeButton)
            HideInTopBar(OverlayWidgetConfig.WidgetType.MenuButton);
        if (config.ButtonConfigs != null)
            CreateButtons(config.ButtonConfigs, config);
        Init(config.OnClose);
    }

    /// <summary>Counts as the close button, if there is one.</summary>
    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        // The finally block lets the back key take its normal course even if the button's action
        // throws.
        try
        {
            _config?.GetBackButtonConfig()?.ButtonAction?.Invoke();
        }
        finally
        {
            base.OnBackButton();
        }
    }

    private void CreateButtons(IEnumerable<Alert.ButtonConfig> given, Alert.Config config)
    {
        var close = config.GetCloseButtonConfig();
        // The added button has no action, so it only closes. Its order of -1 sorts it ahead of
        // buttons with order 0 or more.
        if (close == null && config.ShowClose)
            given = given.Prepend(close = Alert.GetGenericCloseButton("ID_RETURN", -1));
        // The sort is stable, so buttons of equal order keep the sequence in which they were
        // given.
        foreach (var button in given.OrderBy(static button => button.Order))
            CreateButton(button, pressedByBackKey: button == close || button == config.GetBackButtonConfig());
        // Counts the children actually present, so a button that failed to load takes no room.
        // With four children, further is 2 and the board grows by 412.
        if (ButtonLayoutParent.Object.Children.Count - BUTTONS_ON_BOARD is > 0 and var further)
            ButtonLayoutParent.Object.Parent!.Rect!.SizeDelta += new Vector2(further * WIDTH_FOR_BUTTON, 0);
    }

    private void CreateButton(Alert.ButtonConfig config, bool pressedByBackKey)
    {
        // A button whose template can't be loaded is left out, and the others still appear.
        if (UIPrefabsManager.Load<ButtonBaseController>(config.PrefabName) is not { } button)
            return;
        button.Object.SetParent(ButtonLayoutParent.Object);
        button.ButtonText?.Markup = true;
        // A price below the word would stand out of the button.
        button.SetText(config.ButtonText.Replace('\n', ' '));
        button.onClick.Add(() => Press(config));
        // If several buttons are marked, the last one in sort order wins.
        if (config.IsEnterButton)
            EnterButton = button;
        if (pressedByBackKey)
            button.Object.Add<BackButtonEventController>();
    }

    /// <summary>Only the first press counts.</summary>
    private void Press(Alert.ButtonConfig config)
    {
        if (IsClosing)
            return;
        // The action runs while the alert is still open. If it throws, the alert closes all the
        // same.
        try
        {
            config.ButtonAction?.Invoke();
        }
        finally
        {
            Close();
        }
    }

    private void HideInTopBar(OverlayWidgetConfig.WidgetType type)
    {
        if (_topBar.Live()?.GetWidgetInstance<Component>(type) is { } widget)
            widget.Object.Active = false;
    }
}
