using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

// The question whether to end the game.
public sealed partial class BackButtonEventManager
{
    public delegate void QuitDelegate();

    private AlertController? quitAlert;

    /// <summary>Raised when the dialog opens, so that the battle pauses.</summary>
    public static event QuitDelegate? OnQuitDialogOpened;

    /// <summary>Raised however the dialog closes, so that the battle resumes.</summary>
    public static event QuitDelegate? OnQuitDialogClosed;

    /// <summary>Battles pause by themselves, and the valley may live on.</summary>
    private static bool IsTellingStory =>
        GameModeManager.Instance is not { CurrentModeType: GameModeManager.GameModeType.HubMode or GameModeManager.GameModeType.CombatMode };

    /// <summary>Until then the settings can't be reached, where players sign out.</summary>
    private static bool OffersOtherPlayer => (IsTellingStory || FtueManager.InTutorial)
        && AuthenticationManager.Instance is { AuthState: AuthenticationManager.AuthenticationState.AUTHENTICATION_COMPLETE };

    private bool quitActive => quitAlert.Live() != null;

    private void AskToQuit()
    {
        UISounds.Play(UISounds.CLICK, usePool: true);
        quitAlert = Alert.Show(new()
        {
            Title = Texts.Localize("ID_QUITGAME_TITLE"),
            Message = Texts.Localize("ID_QUITGAME_MESSAGE"),
            UILayer = Alert.FrontLayer,
            ButtonConfigs =
            [
                Alert.GetGenericButton("ID_QUITGAME_QUIT", 0, OnConfirmQuit),
                Alert.GetGenericCloseButton("ID_RETURN", -1),
                .. OffersOtherPlayer ? [GetOtherPlayerButton()] : Array.Empty<Alert.ButtonConfig>(),
            ],
        });
        if (quitAlert == null)
            return;
        OnQuitDialogOpened?.Invoke();
        Run(WaitForEnd());
    }

    private IEnumerator<Wait> WaitForEnd()
    {
        bool isStopped = false;
        while (quitActive)
        {
            StopTime(ref isStopped, stop: IsTellingStory);
            yield return Wait.Frame;
        }
        StopTime(ref isStopped, stop: false);
        OnReturnQuit();
    }

    // In each frame, since the story may begin behind the question, or be over. Windows move in real time.
    private static void StopTime(ref bool isStopped, bool stop)
    {
        if (stop || isStopped)
            Clock.Scale = stop ? 0 : 1;
        isStopped = stop;
    }

    private static void OnReturnQuit() => OnQuitDialogClosed?.Invoke();

    private static Alert.ButtonConfig GetOtherPlayerButton() =>
        new() { PrefabName = Alert.GENERIC_RED_BUTTON_PREFAB, ButtonText = Texts.Localize("ID_QUITGAME_OTHER_PLAYER"), ButtonAction = SignOut };

    private static void SignOut() => AuthenticationManager.Instance?.Logout(static isSignedOut =>
    {
        if (isSignedOut)
            LoginMethodController.AskAgain();
    });

    private static void OnConfirmQuit()
    {
        Log.Error("QUITTING APP");
        App.Quit();
    }

    internal static void ResetQuitEvents() => (OnQuitDialogOpened, OnQuitDialogClosed) = (null, null);
}
