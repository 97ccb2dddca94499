/*
 * Lists a folder's files once, on construction, and later maps each lower-case path back to its
 * spelling on disk, so files added afterwards aren't found.
 */
namespace Engine;

internal sealed class FolderSource : FileSource
{
    private readonly string folder;

    /// <summary>Paths in error messages are relative to this folder.</summary>
    public static string? DisplayRoot { get; set; }

    /// <param name="except">A direct subfolder to skip.</param>
    public FolderSource(string folder, string? except = null)
    {
        this.folder = folder;
        string? left = except is null ? null : except + "/";
        // Sorting decides which of two paths differing only in case wins: "A.png" comes before
        // "a.png", which becomes the conflict.
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            // The slash in the prefix keeps "bundles2/a.png" while "bundles/a.zip" is skipped.
            if (left is null || !path.StartsWith(left, StringComparison.OrdinalIgnoreCase))
                List(path);
        }
    }

    public override byte[] Read(string path) => File.ReadAllBytes(DiskPath(path));

    public override string GetDisplayPath(string path)
    {
        string file = Path.GetFullPath(DiskPath(path));
        // With root "/game", "/game/content/a.png" becomes "content/a.png"; files elsewhere keep
        // their full path.
        return DisplayRoot is not null && file.StartsWith(DisplayRoot + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? file[(DisplayRoot.Length + 1)..] : file;
    }

    public override string DiskPath(string path) => Path.Combine(folder, GetOriginalPath(path));
}
