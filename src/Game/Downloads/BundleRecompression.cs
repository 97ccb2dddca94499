using System.IO.Compression;

namespace Brask;

/// <summary>Rewrites a downloaded bundle without compression, so that its assets load fast. A damaged bundle fails here.</summary>
internal sealed class BundleRecompression(string file, long maxBytes)
{
    private volatile float progress;

    /// <summary>From 0 to 1. May be read from any thread.</summary>
    public float Progress => progress;

    /// <summary>Blocks. Files that are no bundles stay as they are.</summary>
    public void Run(CancellationToken cancel)
    {
        if (!file.EndsWith(Engine.Assets.BUNDLE_EXTENSION, StringComparison.OrdinalIgnoreCase))
            return;
        string rewritten = file + ".tmp";
        using (var source = ZipFile.OpenRead(file))
        {
            // No entry unpacks to more than its stated length.
            if (source.Entries.Sum(entry => (double)entry.Length) > maxBytes)
                throw new InvalidDataException($"{file} unpacks to more than {maxBytes} bytes.");
            Rewrite(source, rewritten, cancel);
        }
        File.Move(rewritten, file, overwrite: true);
    }

    private void Rewrite(ZipArchive source, string rewritten, CancellationToken cancel)
    {
        using var target = new ZipArchive(File.Create(rewritten), ZipArchiveMode.Create);
        foreach (var (index, entry) in source.Entries.Index())
        {
            cancel.ThrowIfCancellationRequested();
            using var from = entry.Open();
            using var to = target.CreateEntry(entry.FullName, CompressionLevel.NoCompression).Open();
            from.CopyTo(to);
            progress = (index + 1f) / source.Entries.Count;
        }
    }
}
