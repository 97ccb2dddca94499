namespace Engine;

/// <summary>
/// The files of a folder or zip file, by lower-case path. Only files listed at opening can be read, so an id can't escape
/// the folder. Reading is thread-safe.
/// </summary>
internal abstract class FileSource : IDisposable
{
    private readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);

    /// <summary>Lower-case paths in a stable order, with the files' own extensions.</summary>
    public IReadOnlyCollection<string> Paths => files.Keys;

    /// <summary>Files that are unreachable because they differ from another only in case.</summary>
    public List<string> CaseConflicts { get; } = [];

    public static FileSource Open(string path) =>
        Directory.Exists(path) ? new FolderSource(path) : new ZipSource(path);

    public bool Has(string path) => files.ContainsKey(path);

    public abstract byte[] Read(string path);

    /// <summary>The path to show in error messages.</summary>
    public abstract string GetDisplayPath(string path);

    /// <summary>The path on disk, or null inside a zip file.</summary>
    public virtual string? DiskPath(string path) => null;

    public virtual void Dispose()
    {
    }

    protected void List(string path)
    {
        if (!files.TryAdd(AssetId.Normalize(path), path))
            CaseConflicts.Add(path);
    }

    /// <summary>The path in its original case.</summary>
    protected string GetOriginalPath(string path) =>
        files.TryGetValue(path, out string? written) ? written : throw new FileNotFoundException($"There is no file '{path}'");
}
