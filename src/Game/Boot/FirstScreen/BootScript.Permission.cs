/*
 * Walks currentFlow through its steps and shows the popup or makes the request of each.
 * BootScript.FadeIn starts the walk, and OnPermissionResult moves it on or back once the store has
 * answered.
 */
using Engine;

namespace Brask;

// The storage permission: explained, asked for, and after two refusals left to the system's settings.
public sealed partial class BootScript
{
    /// <summary>
    /// The order matters, because moving on adds one: a grant during STORAGE_PERMISSION leads to
    /// SHOW_WIFI.
    /// </summary>
    private enum PermissionFlow
    {
        INFO = 0,
        STORAGE_PERMISSION = 1,
        SHOW_WIFI = 2,
    }

    private const string DENIED_GOOGLE_TWICE = "denied_google_twice";
    private const int LastApiLevelWithoutPrompts = 22;

    private PermissionFlow currentFlow;
    /// <summary>
    /// The first refusal clears it. The second finds it false, stores DENIED_GOOGLE_TWICE and sets
    /// it again; from then on the stored mark sends each refusal to popupMediaRequired.
    /// </summary>
    private bool _permissionAccepted = true;

    public static bool DeniedGoogleTwice() => Prefs.GetInt(DENIED_GOOGLE_TWICE) == 1;

    [Handler] public void PermissionInfoClicked() => UpdatePermissionFlow(moveToNextState: true);

    [Handler]
    public void GoToSettings()
    {
        // The explanation is put back behind the settings, so a player who returns can start the
        // request again.
        PretendedAppStore.Current.OpenAppSettings();
        ExplainAgain();
    }

    private void UpdatePermissionFlow(bool moveToNextState)
    {
        if (moveToNextState)
            currentFlow++;
        switch (currentFlow)
        {
            case PermissionFlow.INFO:
                ShowOnly(popupPermissions);
                break;
            case PermissionFlow.STORAGE_PERMISSION:
                ShowOnly(null);
                PretendedAppStore.Current.RequestStoragePermission();
                break;
            case PermissionFlow.SHOW_WIFI:
                ShowOnly(popupDialog);
                break;
        }
    }

    private void OnPermissionResult(bool granted)
    {
        if (granted)
        {
            UpdatePermissionFlow(moveToNextState: true);
        }
        else if (_permissionAccepted && !DeniedGoogleTwice())
        {
            _permissionAccepted = false;
            ExplainAgain();
        }
        else
        {
            Prefs.SetInt(DENIED_GOOGLE_TWICE, 1);
            ShowOnly(popupMediaRequired);
            _permissionAccepted = true;
        }
    }

    private void ExplainAgain()
    {
        currentFlow = PermissionFlow.INFO;
        UpdatePermissionFlow(moveToNextState: false);
    }
}
