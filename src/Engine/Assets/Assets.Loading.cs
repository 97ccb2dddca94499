namespace Engine;

// The asset cache and pending loads.
public static partial class Assets
{
    private static readonly Dictionary<AssetKey, WeakReference<object>> loaded = [];
    private static readonly Dictionary<AssetKey, BackgroundLoad> pendingLoads = [];
    private static readonly Stack<AssetEntry> loadStack = [];

    /// <summary>The number of cached assets that are still alive.</summary>
    internal static int LoadedCount => loaded.Values.Count(asset => asset.TryGetTarget(out _));

    /// <summary>The assets of that type which are in memory now.</summary>
    public static List<T> GetLoaded<T>() where T : class => [.. loaded.Keys.Select(FindLoaded).OfType<T>()];

    /// <exception cref="FormatException">The asset is being read just now and so would contain itself.</exception>
    internal static object? Load(AssetEntry entry, Type type)
    {
        var asset = FindLoaded(entry.Key);
        if (asset is null)
            asset = pendingLoads.TryGetValue(entry.Key, out var load) ? load.GetResult() : Read(entry, entry.Load);
        return asset is null ? null : CheckType(asset, entry, type);
    }

    internal static AssetLoad<T> StartLoad<T>(AssetEntry entry) where T : class
    {
        if (!entry.InBackground || FindLoaded(entry.Key) is not null)
            return AssetLoad<T>.Ended((T?)Load(entry, typeof(T)));
        if (!pendingLoads.TryGetValue(entry.Key, out var pending))
            pendingLoads[entry.Key] = pending = new(entry);
        var load = new AssetLoad<T>();
        pending.Completed += asset => load.End(asset is null ? null : (T?)CheckType(asset, entry, typeof(T)));
        return load;
    }

    private static object? Read(AssetEntry entry, Func<object> read)
    {
        if (loadStack.Any(outer => outer.Key == entry.Key))
            throw new FormatException($"'{entry.Key.Id}' contains itself: "
                + string.Join(" → ", loadStack.Reverse().SkipWhile(outer => outer.Key != entry.Key).Append(entry).Select(outer => outer.Key.Id)));
        loadStack.Push(entry);
        try
        {
            object asset = read();
            loaded[entry.Key] = new(asset);
            return asset;
        }
        catch (Exception e)
        {
            ContentErrors.Report(e is ContentException content
                ? content.Error
                : new(entry.Location, 0, $"'{entry.Key.Id}' can't be loaded: {e.Message}"));
            return null;
        }
        finally
        {
            loadStack.Pop();
        }
    }

    private static object? FindLoaded(AssetKey key) =>
        loaded.TryGetValue(key, out var reference) && reference.TryGetTarget(out object? asset) ? asset.Live() : null;

    private static object? CheckType(object asset, AssetEntry entry, Type type)
    {
        if (type.IsInstanceOfType(asset))
            return asset;
        ContentErrors.Report(new(entry.Location, 0, $"'{entry.Key.Id}' is a {asset.GetType().Name}, not a {type.Name}"));
        return null;
    }

    private static void ClearCache()
    {
        loaded.Clear();
        pendingLoads.Clear();
    }

    /// <summary>A load running on a worker. All loads of the same asset share it, including synchronous ones.</summary>
    private sealed class BackgroundLoad
    {
        private readonly AssetEntry entry;
        private readonly Task<object> reading;
        private bool hasResult;
        private object? asset;

        public BackgroundLoad(AssetEntry entry)
        {
            this.entry = entry;
            reading = Task.Run(entry.Load);
            EngineHost.FinishBeforeEnd(reading.ContinueWith(_ => App.Post(Complete), TaskScheduler.Default));
        }

        /// <summary>Raised on the main thread, in step 2.</summary>
        public event Action<object?>? Completed;

        /// <summary>Blocks until the worker is done and returns the asset. A failure is logged once.</summary>
        public object? GetResult()
        {
            if (!hasResult)
            {
                hasResult = true;
                asset = Read(entry, () => reading.GetAwaiter().GetResult());
            }
            return asset;
        }

        private void Complete()
        {
            GetResult();
            pendingLoads.Remove(entry.Key);
            Completed?.Invoke(asset);
        }
    }
}
