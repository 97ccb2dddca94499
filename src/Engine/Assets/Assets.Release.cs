namespace Engine;

// Freeing unused assets.
public static partial class Assets
{
    /// <summary>Runs the garbage collector and frees the native memory of unreferenced assets.</summary>
    /// <param name="inBackground">Lets the frames go on meanwhile. What is found unused may then be freed only after the operation.</param>
    public static Operation ReleaseUnused(bool inBackground = false)
    {
        var release = new Release();
        Task.Run(() =>
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: !inBackground);
            GC.WaitForPendingFinalizers();
            App.Post(() =>
            {
                RemoveCollected();
                release.Finish();
            });
        });
        return release;
    }

    /// <summary>Destroys everything loaded from the bundle, even if it is still referenced.</summary>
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
