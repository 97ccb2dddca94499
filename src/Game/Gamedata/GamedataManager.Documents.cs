/*
 * Fetches game documents by address, using a disk cache before the network. CachedDownload hands
 * the uncompressed bytes to a read function that both validates and parses them, so a cached copy
 * has to pass the same test as a fresh download. Only a document that passed is written to the
 * cache.
 */
using System.Globalization;
using System.Security.Cryptography;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

// Documents are many megabytes, so they are read, verified and cached on worker threads.
public sealed partial class GamedataManager
{
    /// <summary>
    /// CachePath writes this prefix and IsCachedCopy looks for it; after a change, existing copies
    /// are no longer found or recognised.
    /// </summary>
    private const string CopyPrefix = "gd";

    /// <summary>The path of a document's cached copy. The name is the same for every language.</summary>
    public static string CachePath(string url) => Path.Combine(
        Device.Current.DataFolder, CopyPrefix + SimUtils.GetStableHashCode(url).ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Looks at the file name only, not at the folder.
    /// </summary>
    public static bool IsCachedCopy(string path) => Path.GetFileName(path).StartsWith(CopyPrefix, StringComparison.Ordinal);

    /// <returns>The MD5 hash in lower-case hex.</returns>
    public static string GenerateMD5(byte[] document) => Convert.ToHexStringLower(MD5.HashData(document));

    /// <summary>Reads a document from the disk cache, or downloads it if there is no valid copy.</summary>
    /// <param name="read">Parses the uncompressed document, and throws if it is invalid.</param>
    private static async Task<T> CachedDownload<T>(string url, Func<byte[], T> read)
    {
        string copy = CachePath(url);
        if (File.Exists(copy))
        {
            try
            {
                // With tables, read also checks the announced hash, so an outdated copy under the
                // same address throws and is downloaded again.
                return await Task.Run(() => read(File.ReadAllBytes(copy)));
            }
            catch (Exception damage)
            {
                LogManager.LogWarning($"The copy of {url} is invalid and will be replaced: {damage.Message}");
            }
        }

        // Failures from here on reach the caller, as there is no further source to try.
        var (document, content) = await Task.Run(async () =>
        {
            byte[] document = CompressionHelper.Decompress(await PlainHttp.DownloadAsync(url, CompressionHelper.MaxDocumentBytes));
            // Parsing comes before Keep, so an invalid document throws here and never replaces the
            // copy.
            return (document, read(document));
        });
        var keeping = Task.Run(() => Keep(document, copy));
        // Registered before the await, so that the engine knows of the write if the game ends
        // meanwhile.
        EngineHost.FinishBeforeEnd(keeping);
        await keeping;
        return content;
    }

    /// <summary>
    /// Stores the uncompressed bytes. A failed write costs only the cache, so the caller still gets
    /// its content.
    /// </summary>
    private static void Keep(byte[] document, string copy)
    {
        try
        {
            AtomicFile.Write(copy, document);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogManager.LogWarning($"The next start has to download again: {failure.Message}");
        }
    }

    /// <summary>
    /// The comparison is exact and the hash covers the uncompressed document, so the announced one
    /// must be lower-case hex too.
    /// </summary>
    private static byte[] Check(byte[] document, string hash) => GenerateMD5(document) == hash
        ? document
        : throw new WrongHashException($"the document has the hash {GenerateMD5(document)}, not {hash}");

    /// <summary>
    /// A document without texts counts as invalid; DownloadLocalizationAsync then falls back to the
    /// tables' own texts.
    /// </summary>
    private static LocalizationWrapper ParseLanguage(byte[] document) => Parse<LocalizationWrapper>(document) is { Items.Count: > 0 } texts
        ? texts
        : throw new InvalidDataException("the document has no texts");

    private static T Parse<T>(byte[] document)
    {
        try
        {
            using var reader = new JsonTextReader(new StreamReader(new MemoryStream(document)));
            return JsonSerializer.CreateDefault().Deserialize<T>(reader)
                ?? throw new InvalidDataException("the document is empty");
        }
        catch (JsonException failure)
        {
            // These two exceptions carry the place in the JSON; for other kinds the logged path is
            // empty.
            string? path = (failure as JsonSerializationException)?.Path ?? (failure as JsonReaderException)?.Path;
            LogManager.LogError($"Error parsing: {path}", LogChannel.SERVER);
            throw;
        }
    }
}
