using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.Facebook;
using ZorvSDK.Google;
using ZorvSDK.StandIn;

/// <summary>Initialises the publisher SDK and signs the player in through it, asking for another method until one works.</summary>
public sealed partial class AuthenticateZorvex : AuthenticationManager
{
    public const string SERVER_APP_ID = PublisherApps.GameServer;

    // The stand-in shows no web pages, so these lead nowhere.
    private const string LoginWebDomain = "https://login.sarvik.invalid";
    private const string AccountWebDomain = "https://account.sarvik.invalid";
    private const string AppVersion = "1_0";

    private string? signatureString;

    /// <summary>The callback of the newest <see cref="Authenticate"/>. Each restart of the game brings a new one.</summary>
    private Action<string?>? waitingCaller;

    private StepHandle? signIn;

    /// <summary>The platform's address. Set it before the component is added.</summary>
    public static string ApiUrl { get; set; } = ClientManager.Servers.Zorv_API_DEV_URI;

    /// <summary>During a running sign-in, the callback replaces the one that waits; only the newest gets the token.</summary>
    public override void Authenticate(Action<string?> callback)
    {
        waitingCaller = callback;
        if (AuthState == AuthenticationState.AUTHENTICATING && signIn is { Done: false })
            return;
        SetAuthenticationState(AuthenticationState.AUTHENTICATING);
        signIn = Run(SignIn());
    }

    public override void GetAuthnToken(Action<string?> callback) => ZorvAuth.Instance.GetAuthnToken(SERVER_APP_ID, reply =>
    {
        if (!reply.IsSucceed)
            LogManager.LogError($"Zorv Error: {reply.Error}");
        callback(TokenOf(reply));
    });

    public override void Logout(Action<bool> callback) => ZorvAuth.Instance.LogoutAll(reply => callback(Check(reply, "Logout")));

    protected override void OnCreate()
    {
        base.OnCreate();
        AndroidJavaClass.DeviceSdk ??= new StandInDevice(new PretendedDeviceUI());

        bool ok = ZorvMobileSdk.Instance.Initialize(Settings.AppId, GetSignatureString(), AppVersion);
        ZorvMobileSdk.Instance.SetAddress(new ZorvMobileSdk.ServerAddressInfo
        {
            ApiDomain = ApiUrl,
            LoginWebDomain = LoginWebDomain,
            AccountWebDomain = AccountWebDomain,
        });
        if (!ok)
            LogManager.LogError("CANNOT INIT ZorvSDK!!!!");
        ZorvFacebookSdk.Instance.Initialize();
        ZorvGoogleSdk.Instance.Initialize();
    }

    private string GetSignatureString() => signatureString ??= AppSignature.Load(Settings.AppId);

    private IEnumerator<Wait> SignIn()
    {
        while (true)
        {
            string method = ReadStoredMethod();
            string? token = null;
            yield return Wait.For(TryMethod(method, result => token = result));
            if (!string.IsNullOrEmpty(token))
            {
                HandOver(token, method);
                yield break;
            }

            yield return Wait.For(WaitForFatalAlert());
            bool chosen = false;
            // Above the splash picture, which lies on the loading layer.
            yield return Wait.For(LoginMethodController.Ask(UILayer.CRITICAL, () => chosen = true));
            if (!chosen)
            {
                GiveUp();
                yield break;
            }
            yield return Wait.Until(() => waitingCaller != null);
        }
    }

    private IEnumerator<Wait> TryMethod(string method, Action<string?> onResult)
    {
        using var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        bool answered = false;
        LoginVia(method, onResult + (_ => answered = true));
        yield return Wait.Until(() => answered);
    }

    private void HandOver(string token, string method)
    {
        var caller = waitingCaller;
        waitingCaller = null;
        SetAuthenticationState(AuthenticationState.AUTHENTICATION_COMPLETE);
        caller?.Invoke(token);
        AuthType = method;
    }

    /// <summary>Confirming the alert restarts the game, so the caller from before it must not be answered.</summary>
    private IEnumerator<Wait> WaitForFatalAlert()
    {
        if (!ClientErrorManager.FatalErrorActive)
            yield break;
        waitingCaller = null;
        yield return Wait.Until(() => !ClientErrorManager.FatalErrorActive);
    }

    private void GiveUp()
    {
        waitingCaller = null;
        SetAuthenticationState(AuthenticationState.UNKNOWN);
        ClientErrorManager.HandleFatalError(CannotConnectText);
    }

    private static string ReadStoredMethod()
    {
        if (!Prefs.Has(LoginMethodController.METHOD_KEY))
            LogManager.LogError("Login method key is missing. Defaulting to GUEST.");
        return Prefs.GetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
    }

    private static string? TokenOf(Reply reply) => (reply.Data as ReplyGetAuthnToken)?.AuthnToken;

    /// <summary>Logs a failure under the operation's name. A cancel by the player is not logged.</summary>
    private static bool Check(Reply reply, string operation)
    {
        if (!reply.IsSucceed && !IsCancel(reply.Error))
            LogManager.LogError($"{operation} Error: {reply.Error.Message}");
        return reply.IsSucceed;
    }

    private static bool IsCancel(Error? error) => error?.Code == (int)ErrorCode.ERR_USER_CANCELED;
}
