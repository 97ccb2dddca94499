namespace Engine;

// What the game does with a bundle.
public sealed partial class Bundle
{
    /// <summary>Loads one of its assets before it returns. Null, and a log line with the cause, when it can't be had.</summary>
    public T? Load<T>(string id) where T : class
    {
        if (IsOpen && Find(id, typeof(T)) is { } entry)
            return (T?)Assets.Load(entry, typeof(T));
        ReportMissing<T>(id);
        return null;
    }

    /// <summary>Starts a load. What is in memory already and templates are there when the call returns.</summary>
    public AssetLoad<T> LoadAsync<T>(string id) where T : class
    {
        if (IsOpen && Find(id, typeof(T)) is { } entry)
            return Assets.StartLoad<T>(entry);
        ReportMissing<T>(id);
        return AssetLoad<T>.Ended(null);
    }

    /// <summary>Lets go of the files. What was loaded lives on, unless it is to be dropped with them.</summary>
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
