namespace Brask.Sarvik.UI;

// What an alert shows.
public static partial class Alert
{
    /// <summary>Its texts must already be translated.</summary>
    public class Config
    {
        public string Title = "";
        public string Message = "";

        /// <summary>Empty: <see cref="GENERIC_ALERT_PREFAB"/>.</summary>
        public string PrefabName = "";

        /// <summary>For alerts with an icon.</summary>
        public string IconPath = "";

        /// <summary>Adds a close button when the buttons have none.</summary>
        public bool ShowClose = true;

        public UILayer UILayer = UILayer.CRITICAL;
        public Action<WindowController>? OnClose;

        /// <summary>Whether the window moves in and out.</summary>
        public bool AutoPlayAnimation = true;

        /// <summary>Without a list there are no buttons at all.</summary>
        public List<ButtonConfig>? ButtonConfigs;

        /// <summary>Hides the top bar's back button.</summary>
        public bool HideBackButton;

        /// <summary>The menu button of the top bar.</summary>
        public bool HideHomeButton;

        public ButtonConfig? GetCloseButtonConfig() => ButtonConfigs?.Find(static button => button.IsCloseButton);

        /// <summary>What going back stands for: the close button, or else a single one that only closes.</summary>
        internal ButtonConfig? GetBackButtonConfig() =>
            GetCloseButtonConfig() ?? (!ShowClose && ButtonConfigs is [{ ButtonAction: null } only] ? only : null);
    }

    public sealed class ButtonConfig
    {
        public string PrefabName = GENERIC_BASE_BUTTON_PREFAB;
        public string ButtonText = "";

        /// <summary>Runs before the alert closes.</summary>
        public Action? ButtonAction;

        /// <summary>Buttons are sorted by this, from the left.</summary>
        public int Order = -1;

        /// <summary>The back button triggers it.</summary>
        public bool IsCloseButton;

        /// <summary>Enter presses it, though there are others: for questions about what has just been typed.</summary>
        public bool IsEnterButton;
    }
}
