namespace Engine;

/// <summary>One file of a bundle or of the installed resources, as a kind of asset gets it for reading. Works from any thread.</summary>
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

    /// <summary>Lower case, with its point.</summary>
    public string Extension { get; }

    /// <summary>The file's place for messages to people.</summary>
    public string DisplayPath => source.GetDisplayPath(path);

    /// <summary>The file on disk for what must stream it; null inside a zip file.</summary>
    public string? DiskPath => source.DiskPath(path);

    internal Bundle Bundle { get; }

    public byte[] ReadBytes() => source.Read(path);

    public string ReadText()
    {
        using var reader = new StreamReader(new MemoryStream(ReadBytes()));
        return reader.ReadToEnd();
    }
}
