/*
 * Packs each listed bundle folder into a zip in memory and describes it in a manifest by size and
 * checksum. The constructor does all the work: Zip makes the bytes, Add stores them and returns
 * their manifest entry, and the manifest is stored last. After that the files only get looked up,
 * so many requests can read them at once. The same folders have to give the same bytes each time,
 * or the checksums would change.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The bundles that content/server/downloads.json lists, as zip files, and their manifest.</summary>
internal sealed class DownloadableBundles
{
    // With the files' own times, every checkout would have other checksums.
    private static readonly DateTimeOffset entryTime = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly Dictionary<string, HostedFile> files = [];

    public DownloadableBundles(ServerContent content)
    {
        var entries = new JArray();
        foreach (var (tag, bundles) in content.Read<Dictionary<string, List<string>>>("downloads"))
        {
            // The folder is read under its listed name, but the id is in lower case: Heroes is
            // read from bundles/Heroes and served as Bundles/heroes.zip.
            foreach (string bundle in bundles)
                entries.Add(Add($"Bundles/{bundle.ToLowerInvariant()}.zip", Zip(Path.Combine(content.Folder, "bundles", bundle)), tag));
        }
        // Json writes the text at once, so all entries must be in the array by now.
        files["DLCManifest.json"] = HostedFile.Json(new JObject { ["asset_list"] = entries });
    }

    /// <param name="path">Relative to the build's base address.</param>
    public HostedFile? Find(string path) => files.GetValueOrDefault(path);

    private static byte[] Zip(string folder)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken. ToArray still works on the stream that the archive closes with it.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            // GetFiles promises no order, and another order would give another checksum.
            foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(Path.GetRelativePath(folder, file).Replace('\\', '/'));
                // The time must be set before the entry is opened, as it cannot change once
                // writing has begun.
                entry.LastWriteTime = entryTime;
                using var stream = entry.Open();
                stream.Write(File.ReadAllBytes(file));
            }
        }
        return bytes.ToArray();
    }

    /// <returns>The file's entry in the manifest.</returns>
    private JObject Add(string id, byte[] zip, string tag)
    {
        // One hash serves both checks: sha256 holds all of it in hexadecimal, asset_crc its first
        // four bytes as a number. Both sizes are those of the zip, not of its contents.
        byte[] hash = SHA256.HashData(zip);
        files[id] = new(zip, "application/zip");
        return new()
        {
            ["download_asset_id"] = id,
            ["uncompressed_asset_id"] = id,
            ["asset_crc"] = BitConverter.ToUInt32(hash),
            ["sha256"] = Convert.ToHexStringLower(hash),
            ["uncompressed_asset_size"] = zip.Length,
            ["download_asset_size"] = zip.Length,
            ["dlc_tag"] = tag,
        };
    }
}
