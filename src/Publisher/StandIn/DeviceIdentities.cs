using System.Security.Cryptography;
using Brask.Pellam;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>
/// What the device remembers across restarts. An identity is a random secret, stored encrypted. It belongs to this
/// installation, so two players on one server never share a provider's account.
/// </summary>
internal static class DeviceIdentities
{
    private const string KeyPrefix = "ZorvSDK.StandIn.";
    private const string LastProviderKey = KeyPrefix + "last_provider";

    /// <summary>The provider of the last sign-in, in lower case; empty after a sign-out.</summary>
    public static string LastProvider
    {
        get => Prefs.GetText(LastProviderKey);
        set
        {
            Prefs.SetText(LastProviderKey, value);
            Prefs.Save();
        }
    }

    /// <summary>Creates the identity at its first use, and saves it before any server hears of it.</summary>
    public static string GetSecret(AuthProviderCode provider)
    {
        string secret = EncryptedPlayerPrefs.GetString(SecretKey(provider));
        if (secret.Length > 0)
            return secret;
        secret = RandomNumberGenerator.GetHexString(64);
        EncryptedPlayerPrefs.SetString(SecretKey(provider), secret);
        EncryptedPlayerPrefs.Save();
        return secret;
    }

    public static void Forget(AuthProviderCode provider)
    {
        EncryptedPlayerPrefs.DeleteKey(SecretKey(provider));
        EncryptedPlayerPrefs.Save();
    }

    /// <summary>Whether the player has agreed to use the provider's account. Until a sign-out, nobody asks again.</summary>
    public static bool IsSignedIn(AuthProviderCode provider) => Prefs.GetInt(SignedInKey(provider)) == 1;

    public static void SetSignedIn(AuthProviderCode provider, bool signedIn)
    {
        Prefs.SetInt(SignedInKey(provider), signedIn ? 1 : 0);
        Prefs.Save();
    }

    /// <summary>The answer to a question for the provider's state.</summary>
    public static object DescribeState(AuthProviderCode provider) =>
        new { result = IsSignedIn(provider) ? LoginState.LoggedIn : LoginState.NotLoggedIn };

    /// <returns>The answer of a method that ends the provider's consent.</returns>
    public static object SignOut(AuthProviderCode provider)
    {
        SetSignedIn(provider, false);
        return new { };
    }

    private static string SecretKey(AuthProviderCode provider) => $"{KeyPrefix}{provider.WireName()}.identity";

    private static string SignedInKey(AuthProviderCode provider) => $"{KeyPrefix}{provider.WireName()}.signed_in";
}
