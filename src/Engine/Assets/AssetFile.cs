namespace Engine;

/// <summary>A file in a bundle or the installed resources, as passed to an asset loader. Thread-safe.</summary>
public sealed class AssetFile
{
    private readonly FileSource source;
    private readonly string path;

    internal AssetFile(Bundle bundle, FileSource source, string path)
    {
        Bundle = bundle;
        this.source = source;
        this.path = path;
        Extension = Path.GetExtension(path);
        Id = bundle.FullName(path[..^Extension.Length]);
    }

    /// <summary>The asset's full id, lower case, without extension.</summary>
    public string Id { get; }

    /// <summary>In lower case, including the dot.</summary>
    public string Extension { get; }

    /// <summary>The path to show in error messages.</summary>
    public string DisplayPath => source.GetDisplayPath(path);

    /// <summary>The path on disk, for streaming; null inside a zip file.</summary>
    public string? DiskPath => source.DiskPath(path);

    internal Bundle Bundle { get; }

    public byte[] ReadBytes() => source.Read(path);

    public string ReadText()
    {
        using var reader = new StreamReader(new MemoryStream(ReadBytes()));
        return reader.ReadToEnd();
    }
}
