using System.IO.Compression;

namespace Engine;

internal sealed class ZipSource : FileSource
{
    // Far above any real asset. An entry never unpacks to more than its stated length.
    private const long MAX_ENTRY_BYTES = 256 * 1024 * 1024;

    private readonly string file;
    private readonly ZipArchive archive;

    public ZipSource(string file)
    {
        this.file = file;
        archive = OpenArchive(file);
        try
        {
            foreach (var entry in archive.Entries)
            {
                if (entry.Length > MAX_ENTRY_BYTES)
                    throw new InvalidDataException($"'{entry.FullName}' unpacks to {entry.Length} bytes, more than {MAX_ENTRY_BYTES}");
                if (!entry.FullName.EndsWith('/'))
                    List(entry.FullName);
            }
        }
        catch (InvalidDataException)
        {
            // Close the file, so that a damaged download can be replaced.
            archive.Dispose();
            throw;
        }
    }

    public override byte[] Read(string path)
    {
        // An archive has one read position for all of its entries.
        lock (archive)
        {
            var entry = archive.GetEntry(GetOriginalPath(path))!;
            using var stream = entry.Open();
            byte[] bytes = new byte[entry.Length];
            return stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) == bytes.Length
                ? bytes
                : throw new InvalidDataException($"'{path}' is cut off");
        }
    }

    /// <summary>An update must be able to replace the open file, which Windows refuses unless whoever has opened it allows it.</summary>
    private static ZipArchive OpenArchive(string file)
    {
        var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            return new(stream);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public override string GetDisplayPath(string path) => $"{file}:{GetOriginalPath(path)}";

    public override void Dispose()
    {
        lock (archive)
            archive.Dispose();
    }
}
