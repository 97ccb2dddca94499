using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>Shows questions and error messages. Each alert is its own window.</summary>
public static partial class Alert
{
    public const string GENERIC_ALERT_PREFAB = Const.GLOBAL_DIR + "GlobalPopupHorizontal";
    public const string GENERIC_ALERT_WITH_ICON_PREFAB = Const.GLOBAL_DIR + "GlobalPopupHorizontalWithIcon";
    public const string GENERIC_BASE_BUTTON_PREFAB = Const.GLOBAL_DIR + "BtnBase";
    public const string GENERIC_RED_BUTTON_PREFAB = Const.GLOBAL_DIR + "BtnClose";
    public const string ALERT_WARNING_ICON = Const.COMMON_ICONS_DIR + "Alert/icon_alert_warning";
    public const string ALERT_WIFI_ICON = Const.COMMON_ICONS_DIR + "Alert/icon_alert_wifi";

    /// <summary>Puts an alert above whatever is open, also above the bubbles of the tutorial.</summary>
    public static UILayer FrontLayer =>
        FtueManager.InTutorial || WindowsManager.GetWindowCountForLayer(UILayer.CRITICAL) > 0 ? UILayer.CRITICAL : UILayer.POPUP;

    /// <returns>Null if its template is missing.</returns>
    public static AlertController? Show(Config config)
    {
        var alert = CreateAlertController(config);
        alert?.SetUp(config);
        return alert;
    }

    /// <param name="button">The text id of its single button.</param>
    public static void Show(string title, string message, string button, Action? action) =>
        Show(title, message, [button], action == null ? [] : [action]);

    /// <param name="buttons">The text ids of the buttons.</param>
    /// <param name="actions">In the order of the buttons; those without one only close.</param>
    public static void Show(string title, string message, IReadOnlyList<string> buttons, IReadOnlyList<Action?> actions) =>
        Show(new()
        {
            Title = title,
            Message = message,
            ButtonConfigs = [.. buttons.Select((button, i) => GetGenericButton(button, i, actions.ElementAtOrDefault(i)))],
        });

    /// <param name="message">A text id.</param>
    public static void ShowGenericErrorAlert(string message, UILayer layer, Action? action = null) =>
        Show(new()
        {
            Title = Texts.Localize("ID_GLOBAL_ERROR"),
            Message = Texts.Localize(message),
            UILayer = layer,
            ShowClose = false,
            ButtonConfigs = [GetContinueButton("ID_BUTTON_CONTINUE", action)],
        });

    /// <summary>Asks before an action. The other button goes back.</summary>
    /// <param name="title">A text id, as are <paramref name="message"/> and <paramref name="button"/>.</param>
    public static void AskToConfirm(string title, string message, string button, Action onConfirm) =>
        Ask(Texts.Localize(title), Texts.Localize(message), button, onConfirm);

    /// <inheritdoc cref="AskToConfirm"/>
    /// <param name="title">Already translated, as is <paramref name="message"/>.</param>
    public static void Ask(string title, string message, string button, Action onConfirm) => Show(new()
    {
        Title = title,
        Message = message,
        UILayer = UILayer.POPUP,
        ShowClose = false,
        ButtonConfigs = [GetGenericButton(button, 0, onConfirm), GetGenericCloseButton("ID_BUTTON_GO_BACK", -1)],
    });

    /// <summary>Asks before the player leaves what he can't come back to. The button that stands out lets him stay, as does the back key.</summary>
    /// <param name="title">A text id, as are the other texts.</param>
    public static void AskToLeave(string title, string message, string stay, string leave, Action onLeave, Action? onStay = null) => Show(new()
    {
        Title = Texts.Localize(title),
        Message = Texts.Localize(message),
        UILayer = UILayer.POPUP,
        ButtonConfigs =
        [
            GetContinueButton(stay, onStay),
            new() { PrefabName = GENERIC_RED_BUTTON_PREFAB, ButtonText = Texts.Localize(leave), ButtonAction = onLeave },
        ],
    });

    /// <summary>Opens an empty alert window. The caller must call <see cref="AlertController.SetUp"/>.</summary>
    public static AlertController? CreateAlertController(Config config)
    {
        // It would cover the message.
        GlobalCalloutsController.CurrentCallout?.CompleteCallout();
        return WindowsManager.Open<AlertController>(config.PrefabName.Length > 0 ? config.PrefabName : GENERIC_ALERT_PREFAB, config.UILayer);
    }

    /// <param name="text">A text id.</param>
    public static ButtonConfig GetGenericButton(string text, int order, Action? action = null) =>
        new() { ButtonText = Texts.Localize(text), Order = order, ButtonAction = action };

    /// <summary>Creates a bright button that the back key triggers too: a message's only one, or the one that lets the player stay.</summary>
    /// <param name="text">A text id.</param>
    public static ButtonConfig GetContinueButton(string text, Action? action) =>
        new() { ButtonText = Texts.Localize(text), Order = 0, ButtonAction = action, IsCloseButton = true };

    /// <summary>Creates the button that the back key triggers.</summary>
    /// <param name="text">A text id.</param>
    public static ButtonConfig GetGenericCloseButton(string text, int order, Action? action = null) => new()
    {
        PrefabName = GENERIC_RED_BUTTON_PREFAB,
        ButtonText = Texts.Localize(text),
        Order = order,
        ButtonAction = action,
        IsCloseButton = true,
    };
}
