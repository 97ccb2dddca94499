using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;
using static Brask.ManifestInfo;

namespace Brask;

/// <summary>
/// Owns the downloadable content: the manifest, the stored files and their transfers. Callers decide what to fetch, and build
/// a request or start a pass only while the state is idle.
/// </summary>
public sealed partial class DLCManager : Component, IBundleManifest
{
    public enum DLCState
    {
        IDLE = 0,
        DOWNLOADING = 1,
        MOUNTINGBUNDLES = 2,
    }

    private const string targetFilePath = "DLC/";

    private static DLCManager? _instance;

    private readonly ContentFolder folder = OpenFolder();
    private string serverURL = "";
    private ManifestInfo? serverManifestInfo;
    private ManifestInfo requestManifestInfo = new();

    /// <summary>Null before the boot's content step.</summary>
    public static DLCManager? Instance => _instance.Live();

    /// <summary>The content network's base address, also the prefix of remote images. The server's version document sets it.</summary>
    public static string DlcHost { get; set; } = ClientManager.Servers.LOCAL + "/content";

    public DLCState CurrentDLCState { get; private set; }

    /// <summary>While set, no transfer starts. A running one is aborted, and starts over afterwards.</summary>
    public bool PauseDownload { get; set; }

    public static ManifestAsset? GetManifestAsset(ManifestInfo manifest, string id) => manifest.assetList.Find(asset => asset.uncompressed_asset_id == id);

    /// <summary>Deletes everything that was downloaded, so that the next start downloads it again.</summary>
    public static void DeleteDownloads() => OpenFolder().Clear();

    /// <param name="CL">The build's change-list number.</param>
    public void InitializeDLC(int CL)
    {
        PauseDownload = false;
        CurrentDLCState = DLCState.IDLE;
        serverURL = FormattableString.Invariant($"{DlcHost}/zorv_dlc_prod/{CL}/android/");
        folder.Create();
    }

    /// <param name="callback">Gets the text. After a failure the game restarts instead.</param>
    public void DownloadManifest(string file, Action<string> callback) => Run(GetText(file, callback));

    /// <returns>False after a fatal error; the previous manifest then stays.</returns>
    public bool RegisterManifest(string manifestContents)
    {
        if (Parse(manifestContents) is not { } manifest)
        {
            LogManager.LogError("INVALID MANIFEST", LogChannel.ASSETS);
            ClientErrorManager.HandleFatalError("ID_ERROR_INVALID_GD_HASH");
            return false;
        }
        serverManifestInfo = manifest;
        return true;
    }

    /// <summary>Selects what the next pass fetches, smallest first, and deletes the stored files that are no longer listed.</summary>
    /// <param name="callback">Gets the number of entries and the bytes required, before this returns.</param>
    /// <param name="tags">Entries are selected by tag or by id. Without either list, all are.</param>
    public void BuildDLCRequest(Action<int, ulong> callback, List<string>? tags, List<string>? assetId)
    {
        var manifest = serverManifestInfo ?? throw new InvalidOperationException("No manifest has been registered");
        folder.Create();
        var stored = folder.CleanUp(manifest);
        var missing = manifest.assetList
            .Where(asset => IsSelected(asset) && !stored.Contains(asset.uncompressed_asset_id))
            .OrderBy(asset => asset.uncompressed_asset_size)
            .ToList();
        requestManifestInfo = new() { assetList = missing };
        callback(missing.Count, missing.Aggregate(0UL, (sum, asset) => sum + asset.BytesRequired));

        bool IsSelected(ManifestAsset asset) =>
            (tags == null && assetId == null) || tags?.Contains(asset.dlcTag) == true || assetId?.Contains(asset.uncompressed_asset_id) == true;
    }

    public bool IsBundlePartOfManifest(string bundle) =>
        serverManifestInfo?.assetList.Exists(asset => asset.BundleName.Length > 0 && bundle.Contains(asset.BundleName, StringComparison.OrdinalIgnoreCase)) == true;

    protected override void OnCreate()
    {
        _instance = this;
        ServiceLocator.Register<IBundleManifest>(this);
    }

    protected override void OnDestroy() => ServiceLocator.Unregister<IBundleManifest>(this);

    private static ContentFolder OpenFolder() => new(Path.Combine(Device.Current.DataFolder, targetFilePath));

    private IEnumerator<Wait> GetText(string file, Action<string> callback)
    {
        var request = PlainHttp.GetTextAsync(serverURL + file);
        yield return Wait.For(request);
        if (request.Result is { } text)
            callback(text);
        else
            ClientErrorManager.HandleFatalError("ID_ERROR_PROCESSING_REQUEST");
    }
}
