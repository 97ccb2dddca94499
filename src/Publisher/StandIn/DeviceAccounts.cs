using System.Security.Cryptography;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Signs the device's identities in at the platform and holds the one session. The session ends with the run.</summary>
internal sealed class DeviceAccounts(PlatformClient platform, IDeviceUI ui)
{
    private static readonly AuthProviderCode[] Providers = [AuthProviderCode.Google, AuthProviderCode.Facebook, AuthProviderCode.Playzorv];

    private const int UnknownRequestCode = 404;
    private const int TryLaterCode = 429;

    private static readonly TimeSpan queueInterval = TimeSpan.FromSeconds(2);

    private readonly IdentityFile identities = new();
    private string? session;
    private JToken account = new JObject();
    private AuthProviderCode? transferTarget;

    /// <exception cref="DeviceException">Nobody is signed in.</exception>
    public string Session => session ?? throw NotSignedIn();

    /// <summary>The signed-in account.</summary>
    /// <exception cref="DeviceException">Nobody is signed in.</exception>
    public JToken Account => session is null ? throw NotSignedIn() : account;

    /// <returns>A text of the signed-in account; empty if nobody is signed in.</returns>
    public string FindText(string key) => session is null ? "" : account[key].FindText() ?? "";

    /// <returns>The account. A failed sign-in leaves the old session in place.</returns>
    public async Task<JToken> SignIn(AuthProviderCode provider)
    {
        var result = (await PostInTurn("sign-in", await Identify(provider))).AsObject();
        session = result.Require("session").AsText();
        ProviderStates.LastProvider = provider.WireName();
        return account = result.Require("account");
    }

    public Task<JToken> GetAuthnToken(string targetAppId) => platform.Post("authn-token", new { session = Session, targetAppId });

    /// <summary>Finds the provider's account without signing in to it.</summary>
    public async Task<JToken> FindTransferTarget(AuthProviderCode provider)
    {
        var account = await PostInTurn("account", await Identify(provider));
        transferTarget = provider;
        return account;
    }

    /// <summary>Gives the provider's identity the guest's account. The next guest is a new one.</summary>
    public async Task<JToken> Transfer(string targetGameAccountId)
    {
        if (transferTarget is not { } provider || ProviderStates.LastProvider != AuthProviderCode.Guest.WireName())
            throw new DeviceException(ErrorCode.ERR_MOVE_ACCOUNT_INVALID_SESSION, "A transfer needs a guest's session and a target");

        var result = await platform.Post("transfer", new { session = Session, target = await Identify(provider), targetGameAccountId });
        transferTarget = null;
        ForgetGuest();
        return result;
    }

    /// <summary>The next guest gets an account of his own.</summary>
    public void ForgetGuest() => identities.Forget(AuthProviderCode.Guest);

    /// <summary>Works offline too.</summary>
    public async Task<object> SignOut()
    {
        string? ended = session;
        (session, transferTarget) = (null, null);
        ProviderStates.LastProvider = "";
        if (ended != null)
            await platform.PostIfPossible("sign-out", new { session = ended });
        return new { };
    }

    /// <summary>Also ends the player's consent to the providers. The identities stay, so that every account can be entered again.</summary>
    public Task<object> SignOutEverywhere()
    {
        foreach (var provider in Providers)
            ProviderStates.SetSignedIn(provider, false);
        return SignOut();
    }

    /// <returns>A token that looks like the provider's. No server accepts it.</returns>
    public async Task<string> GetProviderToken(AuthProviderCode provider)
    {
        await SignInToProvider(provider);
        return RandomNumberGenerator.GetHexString(32);
    }

    /// <summary>Shows the provider's account sheet, unless the player has agreed before.</summary>
    public async Task SignInToProvider(AuthProviderCode provider)
    {
        if (!Providers.Contains(provider))
            throw new DeviceException(ErrorCode.ERR_APPLICATION_NOT_INSTALLED, $"This device has no {provider} account");
        if (!ProviderStates.IsSignedIn(provider) && !await ui.ConfirmAccount(provider))
            throw DeviceException.Canceled();
        ProviderStates.SetSignedIn(provider, true);
    }

    /// <summary>A public server lets new players in one after the other. It is asked until it has a place, or the player won't wait any longer.</summary>
    private async Task<JToken> PostInTurn(string path, object identity)
    {
        Task? givingUp = null;
        using var admitted = new CancellationTokenSource();
        try
        {
            while (true)
            {
                try
                {
                    return await platform.Post(path, identity);
                }
                catch (DeviceException refusal) when (refusal.Code == TryLaterCode)
                {
                    givingUp ??= ui.ShowQueue(admitted.Token);
                }
                if (await Task.WhenAny(givingUp, Task.Delay(queueInterval)) == givingUp)
                    throw DeviceException.Canceled();
            }
        }
        finally
        {
            admitted.Cancel();
        }
    }

    private async Task<object> Identify(AuthProviderCode provider)
    {
        if (provider != AuthProviderCode.Guest)
            await SignInToProvider(provider);
        string secret = identities.Find(provider) ?? await CreateIdentity(provider);
        if (secret == FindEarlier(provider))
            secret = identities.Replace(provider);
        if (identities.FindReplaced(provider) is { } replaced && !await Renew(provider, replaced, secret))
            secret = replaced;
        return new { provider = provider.WireName(), secret };
    }

    /// <summary>
    /// Other servers have heard the replaced identity too, and it must not open the account here. This is asked at each sign-in:
    /// the last answer may have been lost, and a server that was restored from an older backup knows only the replaced one.
    /// </summary>
    /// <returns>False on an older server, which can't do it.</returns>
    private async Task<bool> Renew(AuthProviderCode provider, string secret, string next)
    {
        try
        {
            await platform.Post("renew", new { provider = provider.WireName(), secret, next });
            return true;
        }
        catch (DeviceException failure) when (failure.Code == UnknownRequestCode)
        {
            return false;
        }
    }

    private static string? FindEarlier(AuthProviderCode provider) =>
        StandInDevice.EarlierIdentities is { } folder ? IdentityFile.FindIn(folder, provider) : null;

    /// <summary>A new identity means a new player, so one who was here before is first asked who he is.</summary>
    private async Task<string> CreateIdentity(AuthProviderCode provider)
    {
        string secret = await FindKnownHere(provider) ?? IdentityFile.CreateSecret();
        var saved = identities.IsNew || identities.IsDamaged ? StandInDevice.SavedAccounts?.List() ?? [] : [];
        if (saved.Count > 0 || identities.IsDamaged)
        {
            if (await AskWhoPlays(saved) is { } account)
                StandInDevice.SavedAccounts!.AddIdentity(account, provider.WireName(), secret);
        }
        // It is on the disk before any other server hears of it.
        identities.Add(provider, secret);
        return secret;
    }

    /// <summary>
    /// Only the player knows on which servers he was, and with which accounts, before each server had identities of its own. One
    /// that this server has never heard must not reach it.
    /// </summary>
    /// <returns>Null if he is new here.</returns>
    private async Task<string?> FindKnownHere(AuthProviderCode provider)
    {
        bool isPossible = StandInDevice.SavedAccounts == null && !identities.IsDamaged && !identities.HasForgotten(provider);
        if (!isPossible || FindEarlier(provider) is not { } earlier)
            return null;
        return await ui.AskIfKnownHere() ?? throw DeviceException.Canceled() ? earlier : null;
    }

    /// <returns>Null for a new player.</returns>
    private async Task<SavedAccount?> AskWhoPlays(IReadOnlyList<SavedAccount> saved)
    {
        foreach (var account in saved)
        {
            if (await ui.ConfirmPlayer(account) ?? throw DeviceException.Canceled())
                return account;
        }
        return await ui.ConfirmNewPlayer() ? null : throw DeviceException.Canceled();
    }

    private static DeviceException NotSignedIn() => new(ErrorCode.ERR_INVALID_SESSION, "invalid session");
}
