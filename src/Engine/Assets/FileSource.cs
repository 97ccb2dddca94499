namespace Engine;

/// <summary>
/// The files of a folder or a zip file, by lower-case path. Only what it listed when it was opened can be read, so no
/// id leads outside. Reading works from any thread.
/// </summary>
internal abstract class FileSource : IDisposable
{
    private readonly SortedDictionary<string, string> files = new(StringComparer.Ordinal);

    /// <summary>Lower-case paths in a stable order, with the files' own extensions.</summary>
    public IReadOnlyCollection<string> Paths => files.Keys;

    /// <summary>Files that differ from another one in case only, and so can't be reached.</summary>
    public List<string> CaseConflicts { get; } = [];

    public static FileSource Open(string path) =>
        Directory.Exists(path) ? new FolderSource(path) : new ZipSource(path);

    public bool Has(string path) => files.ContainsKey(path);

    public abstract byte[] Read(string path);

    /// <summary>The file's place for messages to people.</summary>
    public abstract string GetDisplayPath(string path);

    /// <summary>The file itself, if it lies open on the disk.</summary>
    public virtual string? DiskPath(string path) => null;

    public virtual void Dispose()
    {
    }

    protected void List(string path)
    {
        if (!files.TryAdd(AssetId.Normalize(path), path))
            CaseConflicts.Add(path);
    }

    /// <summary>The path as it is written on the disk or in the zip file.</summary>
    protected string GetOriginalPath(string path) =>
        files.TryGetValue(path, out string? written) ? written : throw new FileNotFoundException($"There is no file '{path}'");
}
