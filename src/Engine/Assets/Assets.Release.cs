namespace Engine;

// Memory that nothing needs any more.
public static partial class Assets
{
    /// <summary>Asks the garbage collector what nothing refers to any more and frees its native memory. Wait for it.</summary>
    public static Operation ReleaseUnused()
    {
        var release = new Release();
        Task.Run(() =>
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            App.Post(() =>
            {
                RemoveCollected();
                release.Finish();
            });
        });
        return release;
    }

    /// <summary>Destroys what was loaded from a bundle, whoever refers to it.</summary>
    internal static void Unload(Bundle bundle)
    {
        foreach (var (key, reference) in loaded)
        {
            if (!bundle.Owns(key.Id))
                continue;
            if (reference.TryGetTarget(out object? asset))
                Free(asset);
            loaded.Remove(key);
        }
    }

    private static void RemoveCollected()
    {
        foreach (var (key, asset) in loaded)
            if (!asset.TryGetTarget(out _))
                loaded.Remove(key);
    }

    private static void Free(object asset)
    {
        (asset as SceneObject)?.DestroyNow();
        (asset as IDisposable)?.Dispose();
    }

    private sealed class Release : Operation
    {
        public void Finish() => End(Ending.Finished);
    }
}
