using System.Security.Cryptography;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik;

/// <summary>The private key with which the SDK signs for the app. It never proves who the player is, and is never logged.</summary>
internal static class AppSignature
{
    /// <summary>The SDK doesn't start without a text. It only opens it for the platform's REST interface, which the game doesn't use.</summary>
    private const string None = "none";

    // Shared by all hosts of a process, since making a key takes a few frames' time.
    private static readonly Lazy<string> NewKey = new(() =>
    {
        using var key = RSA.Create(2048);
        return Convert.ToBase64String(key.ExportPkcs8PrivateKey());
    });

    /// <returns>The PKCS#8 key in Base64: a deployment's own if it ships one, or else this installation's throwaway key. A system that can't make one plays without.</returns>
    public static string Load(string appId)
    {
        string name = $"privKey_{appId}.pkcs8.pem";
        if (Assets.Installed.Contains(name) && Assets.Load<TextFile>(name) is { } pem)
            return string.Concat(pem.Text.Split('\n', StringSplitOptions.TrimEntries).Where(line => !line.StartsWith('-')));

        if (EncryptedPlayerPrefs.GetString(name) is { Length: > 0 } stored)
            return stored;
        try
        {
            EncryptedPlayerPrefs.SetString(name, NewKey.Value);
            return NewKey.Value;
        }
        catch (CryptographicException failure)
        {
            LogManager.LogError("This system can't make a key for the app: " + failure.Message);
            return None;
        }
    }
}
