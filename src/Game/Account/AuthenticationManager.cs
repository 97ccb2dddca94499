using Brask.Pellam;
using Engine;

/// <summary>Signs the player in at the publisher. This base class has no SDK, so every operation fails.</summary>
public class AuthenticationManager : Component
{
    /// <summary>The result of a link whose provider account already has a player.</summary>
    public const string ACCOUNT_ALREADY_LINKED = "AccountAlreadyLinked";
    public const string ACCOUNT_NOW_LINKED = "AccountNowLinked";
    public const string LINK_ERROR = "Error";

    private static AuthenticationManager? _this;
    private AuthenticationState _authState;

    public enum AuthenticationState
    {
        UNKNOWN,
        AUTHENTICATING,
        AUTHENTICATION_COMPLETE,
    }

    public static AuthenticationManager? Instance => _this.Live();

    /// <summary>A forced disconnect clears it.</summary>
    public bool initialized { get; set; }

    /// <summary>The login method of the running session.</summary>
    public string AuthType { get; set; } = "GUEST";

    public AuthenticationState AuthState => _authState;

    public void SetAuthenticationState(AuthenticationState state) => _authState = state;

    public void Reset() => _authState = AuthenticationState.AUTHENTICATING;

    /// <param name="callback">Receives a token for the game server; null or empty on failure.</param>
    public virtual void GetAuthnToken(Action<string?> callback) => callback("");

    public virtual void LinkGoogleAccount(Action<string> callback) => NotImplemented(callback, "");

    public virtual void LinkFacebookAccount(Action<string> callback) => NotImplemented(callback, "");

    public virtual void Authenticate(Action<bool> callback, bool force) => NotImplemented(callback, false);

    /// <summary>Signs in with the stored login method.</summary>
    /// <param name="callback">Receives the token for the game server's sign-in.</param>
    public virtual void Authenticate(Action<string?> callback) => NotImplemented(callback, "");

    /// <summary>Links the guest's account to the provider of a login method.</summary>
    /// <param name="callback">Receives one of the three link results.</param>
    public virtual void LinkAccount(string type, Action<string> callback) => NotImplemented(callback, "");

    public virtual void Logout(Action<bool> callback) => NotImplemented(callback, false);

    protected override void OnCreate() => _this = this;

    private static void NotImplemented<T>(Action<T> callback, T result)
    {
        LogManager.LogError("TODO Implement");
        callback(result);
    }
}
