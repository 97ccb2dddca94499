using Engine;
using static Brask.ManifestInfo;

namespace Brask;

// A download pass: the request's files, one at a time. All events are raised on the main thread.
public sealed partial class DLCManager
{
    public event Action<string>? OnDownloadStart;

    /// <summary>Every frame of a transfer, with the file and its progress from 0 to 1.</summary>
    public event Action<string, float>? OnDownloadUpdate;

    /// <summary>The "decompress" events describe a bundle's recompression, not the expansion of a gzip file.</summary>
    public event Action? OnDecompressStart;

    public event Action<string, float>? OnDecompressUpdate;

    public event Action? OnDecompressEnd;

    public event Action<string>? OnDownloadEnd;

    /// <summary>With the entries done and the entries of the pass.</summary>
    public event Action<int, int>? OnOverallDownloadStatus;

    /// <summary>Fetches the current request. A failed entry is fetched again until it succeeds.</summary>
    /// <param name="callback">Gets false if a disconnect has ended the pass.</param>
    /// <param name="mount">Mounts all listed bundles afterwards.</param>
    public IEnumerator<Wait> GetDLC(Action<bool>? callback, bool mount)
    {
        CurrentDLCState = DLCState.DOWNLOADING;
        // On this component, so that a disconnect stops it.
        var pass = Run(FetchAll(requestManifestInfo.assetList));
        try
        {
            yield return Wait.For(pass);
        }
        finally
        {
            pass.Stop();
            // Mounting follows in the same step, so whoever waits for the bundles never finds it idle in between.
            CurrentDLCState = DLCState.IDLE;
        }
        bool isComplete = pass.Ending == Ending.Finished;
        if (isComplete && mount)
            yield return Wait.For(MountBundles(null, mountAll: true));
        callback?.Invoke(isComplete);
    }

    /// <summary>Fetches, expands and recompresses one entry, and writes its sidecar last.</summary>
    public IEnumerator<Wait> StartDownload(ManifestAsset mInfo, Action<bool> callback)
    {
        bool success = false;
        OnDownloadStart?.Invoke(mInfo.download_asset_id);
        yield return Wait.For(DownloadFile(mInfo.download_asset_id, mInfo.download_asset_id, result => success = result, mInfo.MaxFileSize));
        if (success)
            yield return Wait.For(RunFileStep(_ => Task.Run(() => folder.CheckDownload(mInfo)), result => success = result));
        if (success)
            yield return Wait.For(DecompressFile(mInfo.download_asset_id, mInfo.uncompressed_asset_id, result => success = result, mInfo.MaxFileSize));
        if (success)
            yield return Wait.For(Recompress(folder.GetPath(mInfo.uncompressed_asset_id), mInfo.MaxFileSize, result => success = result));
        if (success)
            yield return Wait.For(RunFileStep(_ => Task.Run(() => folder.WriteSidecar(mInfo)), result => success = result));
        if (success)
            AssetManager.Instance?.ReopenBundle(mInfo.BundleName);
        if (success && ManuallyMountBundles)
            bundleNames.Add(mInfo.BundleName);
        callback(success);
    }

    private IEnumerator<Wait> FetchAll(List<ManifestAsset> request)
    {
        if (ManuallyMountBundles)
            bundleNames.Clear();
        OnOverallDownloadStatus?.Invoke(0, request.Count);
        for (int done = 0; done < request.Count;)
        {
            var asset = request[done];
            bool success = true;
            if (asset.dlcTag != ManifestAsset.NoneTag)
                yield return Wait.For(StartDownload(asset, result => success = result));
            if (success)
            {
                done++;
                OnDownloadEnd?.Invoke(asset.download_asset_id);
            }
            OnOverallDownloadStatus?.Invoke(done, request.Count);
        }
    }
}
