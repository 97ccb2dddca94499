using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Client;

/// <summary>Tells the player of errors, and restarts the game after a fatal one. Messages are text ids or the server's own words.</summary>
public sealed partial class ClientErrorManager : Component
{
    private const int FatalErrorsBeforeDelay = 3;
    private const float FatalDelaySeconds = 15;

    /// <summary>Fatal errors since the last successful answer.</summary>
    private static int fatalErrorCount;

    private static AlertController? forceUpdateAlert;
    private static (AlertController? Alert, string Message) lastError;

    /// <summary>A fatal alert is up, or about to come up.</summary>
    public static bool FatalErrorActive { get; set; }

    /// <summary>The game cannot go on: it disconnects, and restarts when the player has confirmed the message.</summary>
    public static void HandleFatalError(string message)
    {
        if (FatalErrorActive)
        {
            LogManager.LogError("ADDITIONAL FATAL ERROR: " + message);
            return;
        }
        CloseBattleWindows();
        fatalErrorCount++;
        FatalErrorActive = true;
        EngineHost.OnReset(static () => (FatalErrorActive, fatalErrorCount) = (false, 0));

        // The delay keeps a player whose every restart fails from flooding the server.
        if (fatalErrorCount >= FatalErrorsBeforeDelay && ClientManager.Instance is { } connection)
        {
            WindowsManager.ShowLoading(LoadingViewType.UI, blockInput: true);
            connection.Run(DelayRoutine(FatalDelaySeconds, () => ShowFatalError(message)));
        }
        else
        {
            ShowFatalError(message);
        }
    }

    public static void ResetErrorCounter() => fatalErrorCount = 0;

    /// <summary>Several requests often fail for one reason: the player reads it once.</summary>
    public static void ShowErrorMessage(string message)
    {
        if (lastError.Message != message || lastError.Alert.Live() is not { IsClosing: false })
            lastError = (OpenAlert("ID_GLOBAL_ERROR", message, "ID_BUTTON_CONTINUE", null), message);
    }

    public static void ShowErrorMessage(string title, string message, string button, Action? callback) =>
        OpenAlert(title, message, button, callback);

    public static void ForceUpdateError() => forceUpdateAlert = forceUpdateAlert.Live()
        ?? OpenAlert("ID_ERROR_FORCE_UPDATE_TITLE", "ID_ERROR_FORCE_UPDATE_MESSAGE", "ID_ERROR_FORCE_UPDATE_BUTTON", OpenStorePage);

    /// <summary>Waits in real time, since a paused battle stops game time.</summary>
    public static IEnumerator<Wait> DelayRoutine(float seconds, Action? callback)
    {
        yield return Wait.RealSeconds(seconds);
        callback?.Invoke();
    }

    private static void ShowFatalError(string message)
    {
        WindowsManager.HideLoading(LoadingViewType.UI);
        LogManager.LogError("FATAL ERROR: " + message);

        CloseScreens();
        ShowErrorMessage("ID_GLOBAL_ERROR", message, "ID_BUTTON_CONTINUE", OnConfirmQuit);
        ForceDisconnect();
    }

    private static AlertController? OpenAlert(string title, string message, string button, Action? callback) => Alert.Show(new()
    {
        Title = Texts.Localize(title),
        // Tags in a server's own words mean nothing.
        Message = RichText.Quote(Texts.Localize(message)),
        ShowClose = false,
        ButtonConfigs = [Alert.GetContinueButton(button, callback)],
    });

    private static void OpenStorePage()
    {
        if (GameConstants.GetString("android_store") is { Length: > 0 } address)
            WebPage.Open(address);
    }
}
