namespace Engine;

/// <summary>A load that was started. It always ends; <see cref="Asset"/> is null when it failed.</summary>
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

    // A missing asset is an answer, not an exception that whoever waits must catch.
    internal void End(T? asset)
    {
        Asset = asset;
        End(asset is null ? Ending.Failed : Ending.Finished);
    }
}
