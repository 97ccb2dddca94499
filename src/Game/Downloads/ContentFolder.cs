using System.IO.Compression;
using System.Security.Cryptography;
using Brask.Pellam;
using Newtonsoft.Json;
using static Brask.ManifestInfo;

namespace Brask;

/// <summary>The downloaded files on disk. Beside each complete one lies a sidecar that says which version it is.</summary>
internal sealed class ContentFolder(string root)
{
    private const string SidecarMark = "_version";
    private const int ExpansionBufferBytes = 1 << 20;

    public static string GetSidecarPath(string file) => Path.ChangeExtension(file, null) + SidecarMark + ".json";

    public static bool IsFileFailure(Exception failure) => failure is IOException or UnauthorizedAccessException or InvalidDataException;

    /// <summary>The runtime has no exception of its own for it: this is ENOSPC, or one of Windows' two codes.</summary>
    public static bool IsDiskFull(Exception failure) =>
        failure is IOException { HResult: 28 or unchecked((int)0x80070070) or unchecked((int)0x80070027) };

    public string GetPath(string id) => Path.Combine(root, id);

    public void Create() => TryOrLog(() => Directory.CreateDirectory(root));

    /// <summary>Deletes all files but keeps the folders. Links are left alone, and so is what they lead to.</summary>
    public void Clear()
    {
        if (new DirectoryInfo(Path.TrimEndingDirectorySeparator(root)) is not { Exists: true, LinkTarget: null } folder)
            return;
        foreach (var file in folder.EnumerateFiles("*", new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint }))
            TryOrLog(file.Delete);
    }

    /// <summary>Deletes the files that the manifest doesn't list.</summary>
    /// <returns>The ids of the stored files that are still valid.</returns>
    public HashSet<string> CleanUp(ManifestInfo manifest)
    {
        HashSet<string> valid = [];
        if (!Directory.Exists(root))
            return valid;
        var visible = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.Hidden | FileAttributes.ReparsePoint };
        foreach (var file in new DirectoryInfo(root).GetFiles("*", visible).Where(file => !file.Name.Contains(SidecarMark)))
        {
            string id = Path.GetRelativePath(root, file.FullName).Replace('\\', '/');
            if (DLCManager.GetManifestAsset(manifest, id) is not { } asset)
                TryOrLog(() => DeleteUnlisted(file.FullName, manifest));
            else if (ReadSidecar(file.FullName) is { } stored && stored.assetCRC == asset.assetCRC && IsWhole(file, stored))
                valid.Add(id);
        }
        return valid;
    }

    /// <summary>The sidecar goes first: without it, no half-written file can pass as valid.</summary>
    public void Delete(string id)
    {
        string file = GetPath(id);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Delete(GetSidecarPath(file));
        if (!File.Exists(file))
            return;
        // On Windows a deleted file may keep its name until everybody has closed it, and another game may play with it.
        string aside = $"{file}.{Guid.NewGuid():N}";
        File.Move(file, aside);
        File.Delete(aside);
    }

    public void WriteSidecar(ManifestAsset asset)
    {
        var file = new FileInfo(GetPath(asset.uncompressed_asset_id));
        var stored = asset with { uncompressed_asset_size = (ulong)file.Length, Hash = ComputeHash(file.FullName) };
        File.WriteAllText(GetSidecarPath(file.FullName), JsonConvert.SerializeObject(stored, Formatting.None));
    }

    /// <exception cref="InvalidDataException">The download isn't what the manifest has announced.</exception>
    public void CheckDownload(ManifestAsset asset)
    {
        if (asset.Hash != null && asset.Hash != ComputeHash(GetPath(asset.download_asset_id)))
            throw new InvalidDataException($"{asset.download_asset_id} is damaged.");
    }

    /// <summary>Expands a gzip file and deletes it.</summary>
    /// <exception cref="InvalidDataException">It is damaged, or expands to more bytes than allowed.</exception>
    public void Expand(string compressedId, string expandedId, long maxBytes)
    {
        Delete(expandedId);
        using (var compressed = File.OpenRead(GetPath(compressedId)))
        using (var expanded = File.Create(GetPath(expandedId)))
        using (var decoder = new GZipStream(compressed, CompressionMode.Decompress))
        {
            byte[] buffer = new byte[ExpansionBufferBytes];
            while (decoder.Read(buffer) is > 0 and var count)
            {
                if (expanded.Length + count > maxBytes)
                    throw new InvalidDataException($"{compressedId} expands to more than {maxBytes} bytes.");
                expanded.Write(buffer, 0, count);
            }
            // The decoder takes a truncated file for a short one, but a whole one ends with its expanded length.
            compressed.Seek(-sizeof(uint), SeekOrigin.End);
            if (new BinaryReader(compressed).ReadUInt32() != (uint)expanded.Length)
                throw new InvalidDataException($"{compressedId} is incomplete.");
        }
        File.Delete(GetPath(compressedId));
    }

    /// <summary>A leftover such as "a.gz" shares its sidecar's name with the listed "a.zip", which must keep it.</summary>
    private void DeleteUnlisted(string file, ManifestInfo manifest)
    {
        File.Delete(file);
        if (ReadSidecar(file) is not { } owner || DLCManager.GetManifestAsset(manifest, owner.uncompressed_asset_id) == null)
            File.Delete(GetSidecarPath(file));
    }

    private static bool IsWhole(FileInfo file, ManifestAsset stored) =>
        stored.uncompressed_asset_size == (ulong)file.Length && stored.Hash == ComputeHash(file.FullName);

    private static string ComputeHash(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexStringLower(SHA256.HashData(file));
    }

    private static ManifestAsset? ReadSidecar(string file)
    {
        try
        {
            return JsonConvert.DeserializeObject<ManifestAsset>(File.ReadAllText(GetSidecarPath(file)));
        }
        catch (Exception failure) when (failure is JsonException || IsFileFailure(failure))
        {
            return null;
        }
    }

    private static void TryOrLog(Action change)
    {
        try
        {
            change();
        }
        catch (Exception failure) when (IsFileFailure(failure))
        {
            LogManager.LogError("DLC: " + failure.Message, LogChannel.ASSETS);
        }
    }
}
