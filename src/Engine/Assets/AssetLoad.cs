namespace Engine;

/// <summary>An asynchronous load. It always completes; <see cref="Asset"/> is null if it failed.</summary>
public sealed class AssetLoad<T> : Operation where T : class
{
    internal AssetLoad()
    {
    }

    public T? Asset { get; private set; }

    internal static AssetLoad<T> Ended(T? asset)
    {
        var load = new AssetLoad<T>();
        load.End(asset);
        return load;
    }

    // A missing asset is a null result, so that callers don't have to catch an exception.
    internal void End(T? asset)
    {
        Asset = asset;
        End(asset is null ? Ending.Failed : Ending.Finished);
    }
}
