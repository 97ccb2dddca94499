using System.Globalization;
using System.Security.Cryptography;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

// Documents have many megabytes: reading, checking and keeping them is work for worker threads.
public sealed partial class GamedataManager
{
    private static readonly HttpClient network = new() { MaxResponseContentBufferSize = CompressionHelper.MaxDocumentBytes };

    /// <summary>The copy of a document that the device keeps. Its name is the same in every language.</summary>
    public static string CachePath(string url) => Path.Combine(
        Device.Current.DataFolder, "gd" + SimUtils.GetStableHashCode(url).ToString(CultureInfo.InvariantCulture));

    /// <returns>The MD5 hash in small hexadecimal letters.</returns>
    public static string GenerateMD5(byte[] document) => Convert.ToHexStringLower(MD5.HashData(document));

    /// <summary>Reads a document from its copy on the device. Without a good copy it comes from the network.</summary>
    /// <param name="read">Makes something of the unpacked document, and raises an error when it is a bad one.</param>
    private static async Task<T> CachedDownload<T>(string url, Func<byte[], T> read)
    {
        string copy = CachePath(url);
        if (File.Exists(copy))
        {
            try
            {
                return read(await File.ReadAllBytesAsync(copy));
            }
            catch (Exception damage)
            {
                LogManager.LogWarning($"The copy of {url} is of no use and will be replaced: {damage.Message}");
            }
        }

        byte[] document = CompressionHelper.Decompress(await network.GetByteArrayAsync(url));
        var content = read(document);
        Keep(document, copy);
        return content;
    }

    /// <summary>Written aside and renamed, so that nobody ever finds half a document.</summary>
    private static void Keep(byte[] document, string copy)
    {
        try
        {
            File.WriteAllBytes(copy + ".new", document);
            File.Move(copy + ".new", copy, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogManager.LogWarning($"The next start has to download again: {failure.Message}");
        }
    }

    private static byte[] Check(byte[] document, string hash) => GenerateMD5(document) == hash
        ? document
        : throw new WrongHashException($"the document has the hash {GenerateMD5(document)}, not {hash}");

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
            string? path = (failure as JsonSerializationException)?.Path ?? (failure as JsonReaderException)?.Path;
            LogManager.LogError($"Error parsing: {path}", LogChannel.SERVER);
            throw;
        }
    }
}
