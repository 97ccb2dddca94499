using Brask.Client.Gamedata;
using Engine;

namespace Brask.Client;

// Most starts use the same tables as the last one, so their cached copy is parsed before the server has announced them.
public sealed partial class GamedataManager
{
    /// <summary>The preference for the address from which the last session's tables were once downloaded.</summary>
    public const string LastUrlKey = "GAMEDATA_LAST_URL";

    private const string LastHashKey = "GAMEDATA_LAST_HASH";

    private (string Hash, Task<GamedataWrapper?> Tables)? preloaded;

    /// <summary>Starts parsing the last session's tables in the background. They are used only if the server announces the same hash.</summary>
    public void PreloadLastTables()
    {
        if (!Prefs.Has(LastHashKey))
            return;
        string hash = Prefs.GetText(LastHashKey), copy = CachePath(Prefs.GetText(LastUrlKey));
        preloaded = (hash, Task.Run(() => TryReadCopy(copy, hash)));
    }

    private static GamedataWrapper? TryReadCopy(string copy, string hash)
    {
        try
        {
            return Parse<GamedataWrapper>(Check(File.ReadAllBytes(copy), hash));
        }
        catch (Exception)
        {
            // The regular download deals with a missing or damaged copy.
            return null;
        }
    }

    /// <returns>Null after a fatal error.</returns>
    private async Task<GamedataWrapper?> LoadTables(string url, string hash)
    {
        var candidate = preloaded?.Hash == hash ? preloaded.Value.Tables : null;
        preloaded = null;
        if (candidate != null && await candidate is { } ready)
            return ready;

        var tables = await DownloadTables(url, hash);
        if (tables != null && !Destroyed)
        {
            Prefs.SetText(LastUrlKey, url);
            Prefs.SetText(LastHashKey, hash);
        }
        return tables;
    }
}
