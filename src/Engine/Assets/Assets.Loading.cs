namespace Engine;

// What is in memory, and what is on its way there.
public static partial class Assets
{
    private static readonly Dictionary<AssetKey, WeakReference<object>> loaded = [];
    private static readonly Dictionary<AssetKey, BackgroundLoad> onTheirWay = [];
    private static readonly Stack<AssetEntry> beingRead = [];

    /// <summary>How many loaded assets live, for counts before and after a purge.</summary>
    internal static int LoadedCount => loaded.Values.Count(asset => asset.TryGetTarget(out _));

    /// <exception cref="FormatException">The asset is being read just now and so would contain itself.</exception>
    internal static object? Load(AssetEntry entry, Type type)
    {
        var asset = FindLoaded(entry.Key);
        if (asset is null)
            asset = onTheirWay.TryGetValue(entry.Key, out var load) ? load.Take() : Read(entry, entry.Load);
        return asset is null ? null : Fit(asset, entry, type);
    }

    internal static AssetLoad<T> StartLoad<T>(AssetEntry entry) where T : class
    {
        if (!entry.InBackground || FindLoaded(entry.Key) is not null)
            return AssetLoad<T>.Ended((T?)Load(entry, typeof(T)));
        if (!onTheirWay.TryGetValue(entry.Key, out var way))
            onTheirWay[entry.Key] = way = new(entry);
        var load = new AssetLoad<T>();
        way.Arrived += asset => load.End(asset is null ? null : (T?)Fit(asset, entry, typeof(T)));
        return load;
    }

    private static object? Read(AssetEntry entry, Func<object> read)
    {
        if (beingRead.Any(outer => outer.Key == entry.Key))
            throw new FormatException($"'{entry.Key.Id}' contains itself: "
                + string.Join(" → ", beingRead.Reverse().SkipWhile(outer => outer.Key != entry.Key).Append(entry).Select(outer => outer.Key.Id)));
        beingRead.Push(entry);
        try
        {
            object asset = read();
            loaded[entry.Key] = new(asset);
            return asset;
        }
        catch (Exception e)
        {
            Faults.Report(e is ContentException content
                ? content.Fault
                : new(entry.Where, 0, $"'{entry.Key.Id}' can't be loaded: {e.Message}"));
            return null;
        }
        finally
        {
            beingRead.Pop();
        }
    }

    private static object? FindLoaded(AssetKey key) =>
        loaded.TryGetValue(key, out var reference) && reference.TryGetTarget(out object? asset) ? asset.Live() : null;

    private static object? Fit(object asset, AssetEntry entry, Type type)
    {
        if (type.IsInstanceOfType(asset))
            return asset;
        Faults.Report(new(entry.Where, 0, $"'{entry.Key.Id}' is a {asset.GetType().Name}, not a {type.Name}"));
        return null;
    }

    private static void Forget()
    {
        loaded.Clear();
        onTheirWay.Clear();
    }

    /// <summary>A file that a worker reads. Loads of the same asset share it, and so does one that can't wait.</summary>
    private sealed class BackgroundLoad
    {
        private readonly AssetEntry entry;
        private readonly Task<object> reading;
        private bool isTaken;
        private object? asset;

        public BackgroundLoad(AssetEntry entry)
        {
            this.entry = entry;
            reading = Task.Run(entry.Load);
            reading.ContinueWith(_ => App.Post(Arrive), TaskScheduler.Default);
        }

        /// <summary>Comes in the frame's step for finished loads.</summary>
        public event Action<object?>? Arrived;

        /// <summary>The asset, once the worker has it. A failure is logged the first time.</summary>
        public object? Take()
        {
            if (!isTaken)
            {
                isTaken = true;
                asset = Read(entry, () => reading.GetAwaiter().GetResult());
            }
            return asset;
        }

        private void Arrive()
        {
            Take();
            onTheirWay.Remove(entry.Key);
            Arrived?.Invoke(asset);
        }
    }
}
