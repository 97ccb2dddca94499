using System.Security.Cryptography;
using Engine;

namespace Brask.Pellam;

/// <summary>Encrypted preferences that only the current user account can read, such as the session token.</summary>
public static class EncryptedPlayerPrefs
{
    private static string? keyPath;
    private static TextVault? vault;

    /// <summary>For what is too large for a preference.</summary>
    public static TextVault Vault
    {
        get
        {
            string path = Path.Combine(Device.Current.DataFolder, "settings.key");
            if (vault == null || keyPath != path)
                (keyPath, vault) = (path, new TextVault(LoadKey(path)));
            return vault;
        }
    }

    /// <returns>An empty string if the value is missing or was tampered with.</returns>
    public static string GetString(string key) =>
        Prefs.Has(key) ? Vault.Open(key, Prefs.GetText(key)) ?? "" : "";

    public static void SetString(string key, string value) => Prefs.SetText(key, Vault.Lock(key, value));

    public static void DeleteKey(string key) => Prefs.Delete(key);

    public static void Save() => Prefs.Save();

    private static byte[] LoadKey(string path)
    {
        try
        {
            return KeyFile.LoadOrCreate(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError($"No key file in {path}; secret settings last only for this run: {error.Message}");
            return RandomNumberGenerator.GetBytes(KeyFile.KeySize);
        }
    }
}
