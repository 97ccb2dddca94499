using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Signs the device's identities in at the platform and holds the one session. The session ends with the run.</summary>
internal sealed class DeviceAccounts(PlatformClient platform, IDeviceUI ui)
{
    private static readonly AuthProviderCode[] Providers = [AuthProviderCode.Google, AuthProviderCode.Facebook];

    private string? session;
    private AuthProviderCode? transferTarget;

    /// <exception cref="DeviceException">Nobody is signed in.</exception>
    public string Session => session ?? throw new DeviceException(ErrorCode.ERR_INVALID_SESSION, "invalid session");

    /// <returns>The account. A failed sign-in leaves the old session in place.</returns>
    public async Task<JToken> SignIn(AuthProviderCode provider)
    {
        var result = (await platform.Post("sign-in", await Identify(provider))).AsObject();
        session = result.Require("session").AsText();
        DeviceIdentities.LastProvider = provider.WireName();
        return result.Require("account");
    }

    public Task<JToken> GetAuthnToken(string targetAppId) => platform.Post("authn-token", new { session = Session, targetAppId });

    /// <summary>Finds the provider's account without signing in to it.</summary>
    public async Task<JToken> FindTransferTarget(AuthProviderCode provider)
    {
        var account = await platform.Post("account", await Identify(provider));
        transferTarget = provider;
        return account;
    }

    /// <summary>Gives the provider's identity the guest's account. The next guest is a new one.</summary>
    public async Task<JToken> Transfer(string targetGameAccountId)
    {
        if (transferTarget is not { } provider || DeviceIdentities.LastProvider != AuthProviderCode.Guest.WireName())
            throw new DeviceException(ErrorCode.ERR_MOVE_ACCOUNT_INVALID_SESSION, "A transfer needs a guest's session and a target");

        var result = await platform.Post("transfer", new { session = Session, target = await Identify(provider), targetGameAccountId });
        transferTarget = null;
        DeviceIdentities.Forget(AuthProviderCode.Guest);
        return result;
    }

    /// <summary>Works offline too. The identities stay, so that every account can be entered again.</summary>
    public async Task<object> SignOutEverywhere()
    {
        string? ended = session;
        (session, transferTarget) = (null, null);
        DeviceIdentities.LastProvider = "";
        foreach (var provider in Providers)
            DeviceIdentities.SetSignedIn(provider, false);
        if (ended != null)
            await platform.PostIfPossible("sign-out", new { session = ended });
        return new { };
    }

    /// <summary>Shows the provider's account sheet, unless the player has agreed before.</summary>
    public async Task SignInToProvider(AuthProviderCode provider)
    {
        if (!Providers.Contains(provider))
            throw new DeviceException(ErrorCode.ERR_APPLICATION_NOT_INSTALLED, $"This device has no {provider} account");
        if (!DeviceIdentities.IsSignedIn(provider) && !await ui.ConfirmAccount(provider))
            throw DeviceException.Canceled();
        DeviceIdentities.SetSignedIn(provider, true);
    }

    private async Task<object> Identify(AuthProviderCode provider)
    {
        if (provider != AuthProviderCode.Guest)
            await SignInToProvider(provider);
        return new { provider = provider.WireName(), secret = DeviceIdentities.GetSecret(provider) };
    }
}
