namespace Brask.Pellam.Managers;

// The tokens that are kept, encrypted, between runs.
public sealed partial class UserManager
{
    private const string AccessTokenKey = "__access_token__";
    private const string GuestTokenKey = "__guest_acount_token__";
    private const string GuestTokenBackupKey = "__guest_acount_token_backup__";

    /// <summary>The settings that hold tokens. Only the server that gave them may get them.</summary>
    public static IEnumerable<string> TokenKeys => [AccessTokenKey, GuestTokenKey, GuestTokenBackupKey];

    private (string? Access, string? Guest) tokensBeforeSwitch;

    public string? GetAccessToken() => Load(AccessTokenKey);

    public void SetAccessToken(string token) => Store(AccessTokenKey, token);

    public void DeleteAccessToken() => Store(AccessTokenKey, null);

    public string? GetUserGuestAccessToken() => Load(GuestTokenKey);

    public void SetUserGuestAccessToken(string token) => Store(GuestTokenKey, token);

    public void DeleteUserGuestAccessToken() => Store(GuestTokenKey, null);

    /// <summary>After a guest account has been linked, its token no longer signs in but is kept as a backup.</summary>
    public void UpgradeUserAccount()
    {
        if (GetUserGuestAccessToken() is { } token)
            Store(GuestTokenBackupKey, token);
        DeleteUserGuestAccessToken();
    }

    public void SwitchAccount_StoreTokens() => tokensBeforeSwitch = (GetAccessToken(), GetUserGuestAccessToken());

    public void SwitchAccount_RestoreTokens()
    {
        Store(AccessTokenKey, tokensBeforeSwitch.Access);
        Store(GuestTokenKey, tokensBeforeSwitch.Guest);
    }

    /// <summary>Does nothing: without its token a guest account would be lost.</summary>
    public void DeleteAllEncryptedPlayerPrefs()
    {
    }

    private static string? Load(string key) => EncryptedPlayerPrefs.GetString(key) is { Length: > 0 } token ? token : null;

    private static void Store(string key, string? token)
    {
        if (token == null)
            EncryptedPlayerPrefs.DeleteKey(key);
        else
            EncryptedPlayerPrefs.SetString(key, token);
        EncryptedPlayerPrefs.Save();
    }
}
