using Brask.Client;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>The title screen, which asks how the player wants to sign in and stores the choice.</summary>
public sealed class LoginMethodController : SarvikWindowController
{
    public const string PATH = "Login/10.3.1_LoginMethod";
    public const string METHOD_KEY = "LOGIN_METHOD_PREFS_KEY";
    public const string GUEST = "GUEST";
    public const string GAMECENTER = "GAMECENTER";
    public const string GOOGLEPLAY = "GOOGLEPLAY";
    public const string FACEBOOK = "FACEBOOK";

    [Stored] private SceneObject _GameCenterGroup = null!;
    [Stored] private SceneObject _GooglePlayGroup = null!;
    [Stored] private SceneObject _FacebookGroup { get; set; } = null!;

    private Action? _onComplete;
    private string _method = GUEST;

    [SampleScreen]
    public static void LoginMethod() => WindowsManager.Open<LoginMethodController>(PATH, UILayer.POPUP)?.Init(onComplete: null);

    /// <summary>Waits until the player has chosen, and opens the popup again whenever it vanishes before that.</summary>
    /// <param name="onChosen">Not called if the popup can't be opened.</param>
    public static IEnumerator<Wait> Ask(UILayer layer, Action? onChosen = null)
    {
        bool chosen = false;
        while (!chosen)
        {
            if (WindowsManager.Open<LoginMethodController>(PATH, layer) is not { } popup)
                yield break;
            popup.Init(() => chosen = true);
            yield return Wait.Until(() => chosen || popup.Destroyed);
        }
        onChosen?.Invoke();
    }

    /// <summary>Restarts the game, which then asks who is there. Whoever has played here can go on with his own game.</summary>
    public static void AskAgain()
    {
        Prefs.Delete(METHOD_KEY);
        Prefs.Save();
        ClientErrorManager.OnConfirmQuit();
    }

    public void Init(Action? onComplete)
    {
        _onComplete = onComplete;
        _GooglePlayGroup.Active = true;
        _GameCenterGroup.Active = false;
    }

    [Handler] public void OnClickGuest() => Choose(GUEST);

    [Handler] public void OnClickGooglePlay() => Choose(GOOGLEPLAY);

    [Handler] public void OnClickFacebook() => Choose(FACEBOOK);

    [Handler] public void OnClickGameCenter() => Choose(GAMECENTER);

    public void Continue()
    {
        if (IsClosing)
            return;
        Prefs.SetText(METHOD_KEY, _method);
        Prefs.Save();
        Close();
        _onComplete?.Invoke();
    }

    private void Choose(string method)
    {
        _method = method;
        Continue();
    }
}
