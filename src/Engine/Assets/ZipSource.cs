using System.IO.Compression;

namespace Engine;

internal sealed class ZipSource : FileSource
{
    private readonly string file;
    private readonly ZipArchive archive;

    public ZipSource(string file)
    {
        this.file = file;
        archive = ZipFile.OpenRead(file);
        try
        {
            foreach (var entry in archive.Entries)
                if (!entry.FullName.EndsWith('/'))
                    List(entry.FullName);
        }
        catch (InvalidDataException)
        {
            // Whoever fetches a damaged file again must be able to replace it.
            archive.Dispose();
            throw;
        }
    }

    public override byte[] Read(string path)
    {
        // An archive has one read position for all of its entries.
        lock (archive)
        {
            using var stream = archive.GetEntry(Written(path))!.Open();
            using var bytes = new MemoryStream();
            stream.CopyTo(bytes);
            return bytes.ToArray();
        }
    }

    public override string Where(string path) => $"{file}:{path}";

    public override void Dispose()
    {
        lock (archive)
            archive.Dispose();
    }
}
