using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>Which provider was used last, and which ones the player has agreed to use. The settings remember it.</summary>
internal static class ProviderStates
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

    private static string SignedInKey(AuthProviderCode provider) => $"{KeyPrefix}{provider.WireName()}.signed_in";
}
