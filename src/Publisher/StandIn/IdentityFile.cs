using System.Security.Cryptography;
using System.Text;
using Brask.Pellam;
using Engine;
using Newtonsoft.Json;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>
/// The secrets that open the player's accounts, one for each provider. They lie apart from the settings, encrypted with a
/// key of their own, and there is a copy of each file: no single damage may cost the player his progress.
/// </summary>
internal sealed class IdentityFile
{
    private const string Name = "account";
    private const string ReplacedMark = ".replaced", ForgottenMark = ".forgotten";

    private readonly string path = Path.Combine(Device.Current.DataFolder, Name);
    private readonly Dictionary<string, string> secrets;

    public IdentityFile()
    {
        bool exists = TwinFile.Exists(path) || TwinFile.Exists(GetKeyPath(path));
        var stored = exists ? Read(path) : ReadSettings();
        (IsNew, IsDamaged, secrets) = (!exists && stored is { Count: 0 }, stored == null, stored ?? []);
        if (!exists && secrets.Count > 0)
            Write();
    }

    /// <summary>This installation has never had an identity, or all of its files are gone.</summary>
    public bool IsNew { get; private set; }

    /// <summary>There were identities, but they can't be read any more.</summary>
    public bool IsDamaged { get; private set; }

    /// <param name="folder">Another data folder than this installation's.</param>
    public static string? FindIn(string folder, AuthProviderCode provider) => Read(Path.Combine(folder, Name))?.GetValueOrDefault(provider.WireName());

    public static string CreateSecret() => RandomNumberGenerator.GetHexString(64);

    public string? Find(AuthProviderCode provider) => secrets.GetValueOrDefault(provider.WireName());

    /// <summary>The secret that the provider's present one has replaced; null if it is the first.</summary>
    public string? FindReplaced(AuthProviderCode provider) => secrets.GetValueOrDefault(provider.WireName() + ReplacedMark);

    /// <summary>The provider's next identity is a new one.</summary>
    public bool HasForgotten(AuthProviderCode provider) => secrets.ContainsKey(provider.WireName() + ForgottenMark);

    public void Add(AuthProviderCode provider, string secret)
    {
        secrets[provider.WireName()] = secret;
        Write();
    }

    /// <returns>The provider's new secret.</returns>
    public string Replace(AuthProviderCode provider)
    {
        secrets[provider.WireName() + ReplacedMark] = secrets[provider.WireName()];
        string secret = CreateSecret();
        Add(provider, secret);
        return secret;
    }

    public void Forget(AuthProviderCode provider)
    {
        secrets.Remove(provider.WireName() + ReplacedMark);
        if (secrets.Remove(provider.WireName()))
        {
            secrets[provider.WireName() + ForgottenMark] = "";
            Write();
        }
        EncryptedPlayerPrefs.DeleteKey(OldKey(provider.WireName()));
        EncryptedPlayerPrefs.Save();
    }

    /// <summary>Until there was this file, the settings held the identities. They stay there, for an older version of the game.</summary>
    private static Dictionary<string, string>? ReadSettings()
    {
        var found = Enum.GetValues<AuthProviderCode>().Select(provider => provider.WireName()).Where(provider => Prefs.Has(OldKey(provider)))
            .ToDictionary(provider => provider, provider => EncryptedPlayerPrefs.GetString(OldKey(provider)));
        return found.ContainsValue("") ? null : found;
    }

    private static string OldKey(string provider) => $"ZorvSDK.StandIn.{provider}.identity";

    private static string GetKeyPath(string path) => path + ".key";

    private static Dictionary<string, string>? Read(string path) =>
        TwinFile.Read(GetKeyPath(path)) is { } key && TwinFile.Read(path) is { } locked && new TextVault(key).Open(Name, Encoding.ASCII.GetString(locked)) is { } json
            ? JsonConvert.DeserializeObject<Dictionary<string, string>>(json)
            : null;

    private void Write()
    {
        string keyPath = GetKeyPath(path);
        if (IsDamaged)
        {
            TwinFile.KeepAside(path);
            TwinFile.KeepAside(keyPath);
        }
        (IsNew, IsDamaged) = (false, false);
        byte[] key = TwinFile.Read(keyPath) ?? RandomNumberGenerator.GetBytes(KeyFile.KeySize);
        TwinFile.Write(keyPath, key);
        TwinFile.Write(path, Encoding.ASCII.GetBytes(new TextVault(key).Lock(Name, JsonConvert.SerializeObject(secrets))));
    }
}
