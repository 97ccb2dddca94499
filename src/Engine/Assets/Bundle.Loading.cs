namespace Engine;

// Loading and closing.
public sealed partial class Bundle
{
    /// <summary>Loads an asset synchronously. Logs the cause and returns null on failure.</summary>
    public T? Load<T>(string id) where T : class
    {
        if (IsOpen && Find(id, typeof(T)) is { } entry)
            return (T?)Assets.Load(entry, typeof(T));
        ReportMissing<T>(id);
        return null;
    }

    /// <summary>Starts a load. Cached assets and templates complete inside the call.</summary>
    public AssetLoad<T> LoadAsync<T>(string id) where T : class
    {
        if (IsOpen && Find(id, typeof(T)) is { } entry)
            return Assets.StartLoad<T>(entry);
        ReportMissing<T>(id);
        return AssetLoad<T>.Ended(null);
    }

    /// <summary>Closes the files. Loaded assets stay valid unless <c>dropLoaded</c> is set.</summary>
    public void Close(bool dropLoaded = false)
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Assets.Closed(this);
        if (dropLoaded)
            Assets.Unload(this);
        files.Dispose();
    }

    internal bool Owns(string fullId) => fullId.StartsWith(FullName(""), StringComparison.Ordinal);

    private void ReportMissing<T>(string id) =>
        Log.Error(IsOpen
            ? $"There is no {typeof(T).Name} '{id}' in {this}{Suggestions.Hint(PathInside(AssetId.Stem(id)), PathsIn(""))}"
            : $"'{id}' can't be loaded: {this} is closed");
}
