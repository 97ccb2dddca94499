namespace Engine;

// Opening and finding bundles.
public static partial class Assets
{
    /// <summary>The extension of a zipped bundle. If the zip file is missing, the folder of the same name is used.</summary>
    public const string BUNDLE_EXTENSION = ".zip";

    private static readonly Dictionary<string, BundleLoad> opening = [];

    /// <summary>Opens a folder or zip file synchronously. Logs an error and returns null on failure.</summary>
    /// <param name="name">
    /// The prefix of its asset ids; defaults to the file name. If a bundle of that name is open, it is returned.
    /// </param>
    public static Bundle? OpenBundle(string file, string? name = null)
    {
        name = BundleName(file, name);
        return FindBundle(name) ?? Register(name, () => FileSource.Open(FindOnDisk(file)));
    }

    /// <summary>
    /// Like <see cref="OpenBundle"/>, but reads on a worker. Concurrent calls for one bundle share one operation.
    /// </summary>
    public static BundleLoad OpenBundleAsync(string file, string? name = null)
    {
        name = BundleName(file, name);
        if (opening.TryGetValue(name, out var running))
            return running;
        var operation = new BundleLoad();
        if (FindBundle(name) is { } there)
        {
            operation.End(there);
            return operation;
        }
        opening[name] = operation;
        var reading = Task.Run(() => FileSource.Open(FindOnDisk(file)));
        reading.ContinueWith(_ => App.Post(() =>
        {
            if (opening.GetValueOrDefault(name) != operation)
            {
                // The engine was reset meanwhile.
                Discard(reading);
                return;
            }
            opening.Remove(name);
            operation.End(RegisterOnce(name, reading));
        }), TaskScheduler.Default);
        return operation;
    }

    /// <summary>The open bundle of that name, or null.</summary>
    public static Bundle? FindBundle(string name)
    {
        name = AssetId.Normalize(name);
        return open.Find(bundle => bundle.Name == name);
    }

    internal static void Closed(Bundle bundle) => open.Remove(bundle);

    private static string BundleName(string file, string? name) =>
        AssetId.Normalize(name ?? (file.EndsWith(BUNDLE_EXTENSION, StringComparison.OrdinalIgnoreCase)
            ? Path.GetFileNameWithoutExtension(file)
            : Path.GetFileName(file.TrimEnd('/', '\\'))));

    /// <summary>Registers the bundle, unless a synchronous call has opened it in the meantime.</summary>
    private static Bundle? RegisterOnce(string name, Task<FileSource> reading)
    {
        if (FindBundle(name) is not { } there)
            return Register(name, () => reading.GetAwaiter().GetResult());
        Discard(reading);
        return there;
    }

    private static void Discard(Task<FileSource> reading)
    {
        if (reading.IsCompletedSuccessfully)
            reading.Result.Dispose();
    }

    private static Bundle? Register(string name, Func<FileSource> read)
    {
        try
        {
            var bundle = new Bundle(name, read());
            open.Add(bundle);
            return bundle;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The bundle '{name}' can't be opened: {e.Message}");
            return null;
        }
    }

    /// <summary>Finds the path's actual spelling on disk: ids ignore case, but some file systems don't.</summary>
    private static string FindOnDisk(string path)
    {
        path = path.TrimEnd('/', '\\');
        return MatchCase(path)
            ?? (path.EndsWith(BUNDLE_EXTENSION, StringComparison.OrdinalIgnoreCase) ? MatchCase(path[..^BUNDLE_EXTENSION.Length]) : null)
            ?? throw new FileNotFoundException($"there is no {path}");
    }

    private static string? MatchCase(string path)
    {
        if (Path.Exists(path))
            return path;
        if (Path.GetDirectoryName(path) is not { Length: > 0 } parent || MatchCase(parent) is not { } folder || !Directory.Exists(folder))
            return null;
        string name = Path.GetFileName(path);
        return Directory.EnumerateFileSystemEntries(folder)
            .FirstOrDefault(entry => Path.GetFileName(entry).Equals(name, StringComparison.OrdinalIgnoreCase));
    }
}
