/*
 * Signs the player in by publisher token, email, guest or access token, Facebook, Game Center or
 * Google Play, and creates accounts. Most ways build a request and pass it to SignIn, which
 * updates DailyRewards and then calls back with the envelope's user. Google Play posts for itself
 * because it runs its own retry loop. Register and CreateGuestAccount also bypass SignIn, so they
 * leave DailyRewards as it was.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Client.Service;

// The ways to sign in. The user manager takes the user and the session token from the answer's envelope.
public sealed partial class UserService
{
    /// <summary>
    /// Consent is looked up under this exact name, so another name would make WithConsent miss a
    /// choice already saved.
    /// </summary>
    private const string MarketingConsentKey = "LOGIN_CONSENT_MARKETING_PREFS_KEY";
    /// <summary>
    /// Attempts count from 0, so a limit of 3 allows four: 0, 1, 2 and 3.
    /// </summary>
    private const int LastGooglePlayAttempt = 3;

    /// <summary>The count from the last sign-in answer that carried one.</summary>
    public int DailyRewards { get; private set; }

    /// <summary>
    /// The token travels in a header, while the User in the body is new and gets only the consent
    /// added.
    /// </summary>
    public void LoginWithZorvex(string token, Action<ResponseError?, User?>? callback) => SignIn(
        Client.At("/user/login/zorvex").Header("authntoken", token).Header("adid", AttributionService.AdId).Body(WithConsent(new User())).FatalOnError(),
        callback);

    public void Login(string email, string password, Action<ResponseError?, User?>? callback) =>
        SignIn(Client.At("/user/login").Body(new User(email, password)).Background(), callback);

    /// <summary>
    /// Puts the token in a header as well as in the User, where LoginWithAccessToken uses only the
    /// User.
    /// </summary>
    public void LoginWithGuestToken(string accessToken, Action<ResponseError?, User?>? callback) =>
        SignIn(Client.At("/user/login/guest").Header("brask-guest-token", accessToken).Body(WithConsent(new User(accessToken))), callback);

    public void LoginWithAccessToken(string accessToken, Action<ResponseError?, User?>? callback) =>
        SignIn(Client.At("/user/login/token").Body(WithConsent(new User(accessToken))).Background(), callback);

    public void LoginWithFacebook(string accessToken, Action<ResponseError?, User?>? callback) =>
        SignIn(Client.At("/user/login/facebook").Body(User.FacebookLogin(accessToken)).FatalOnError(), callback);

    public void LoginWithGameCenter(GameCenterInfo info, Action<ResponseError?, User?>? callback) =>
        SignIn(Client.At("/user/login/gamecenter").Body(User.GameCenterLogin(info)), callback);

    /// <summary>Retries by itself, since each attempt needs a fresh token.</summary>
    public void LoginWithGooglePlay(Action<ResponseError?, User?>? callback, int attempt = 0)
    {
        // When attempt 3 fails, TryAgain calls with 4 and the loop ends here. The caller gets a
        // timeout whatever the last error was.
        if (attempt > LastGooglePlayAttempt)
        {
            callback?.Invoke(ResponseError.TimedOut(), null);
            return;
        }
        UpdateGoogleToken((failed, token) =>
        {
            // A failed token fetch uses up an attempt just like a failed login. MaxAttempts(1)
            // leaves repeating to TryAgain, so a resend never reuses the old token.
            if (failed)
                TryAgain();
            else
                Client.At("/user/login/play").Body(User.GooglePlayLogin(token, SocialUserName)).MaxAttempts(1).Timeout(20).Background().Post(Unwrap<User>(OnAnswer));
        });

        void OnAnswer(ResponseError? error, User? user)
        {
            if (error != null)
                TryAgain();
            else
                callback?.Invoke(null, user);
        }

        // Passes the same callback along, so the caller hears only the final outcome, not each
        // failure.
        void TryAgain() => LoginWithGooglePlay(callback, attempt + 1);
    }

    public void Register(string email, string password, Action<ResponseError?, User?>? callback) =>
        Client.At("/user/register").Body(new User(email, password))
            .Post<ResponseWrapper<User>>((error, response) => callback?.Invoke(error, response?.user));

    /// <summary>
    /// Tries to log in, registers if that fails for whatever reason, then logs in again. When
    /// registration fails too, the caller gets its error and not that of the first login.
    /// </summary>
    public void LoginOrRegister(string email, string password, Action<ResponseError?, User?>? callback)
    {
        Login(email, password, (error, user) =>
        {
            if (error == null)
                callback?.Invoke(null, user);
            else
                Register(email, password, OnRegistered);
        });

        // Registering doesn't finish the sign-in, so the same credentials log in once more. That
        // login gets the caller's callback directly, so its failure can't start another
        // registration.
        void OnRegistered(ResponseError? error, User? user)
        {
            if (error == null)
                Login(email, password, callback);
            else
                callback?.Invoke(error, null);
        }
    }

    /// <param name="callback">Gets the new account's access token.</param>
    public void CreateGuestAccount(Action<ResponseError?, string?>? callback) =>
        DefaultPostHelper<GuestTokenResponse>("/user/guest", WithConsent(User.GuestUser()), (error, guest) => callback?.Invoke(error, guest?.token));

    /// <summary>
    /// Changes the given user and returns it, so it can wrap a constructor call. Only a stored 1
    /// counts as consent; any other value sends false.
    /// </summary>
    private static User WithConsent(User user)
    {
        user.MarketingConsent = Prefs.GetInt(MarketingConsentKey) == 1;
        return user;
    }

    private void SignIn(RequestBuilder request, Action<ResponseError?, User?>? callback) =>
        request.Post<ResponseWrapper<UserLoginResponse>>((error, response) =>
        {
            // A missing result or a negative count keeps the old value: after 5, an answer of -1
            // leaves 5, while 0 sets 0. This runs before the callback, which can therefore read
            // the new count.
            if (response?.result is { DailyRewards: >= 0 } login)
                DailyRewards = login.DailyRewards;
            callback?.Invoke(error, response?.user);
        });
}
