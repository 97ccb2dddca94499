/*
 * Carries out content requests and shows their progress. RequestDLC is the common path: it
 * measures the request, fetches behind the screen or beside the indicator, then mounts if
 * DLCManager asks for it. RequestDLCWithVideo wraps that path in a video, while
 * RequestDLCWhilePlaying uses only the indicator. The methods that start work themselves run it on
 * bootObject, so Launch must have set that first.
 */
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.ManifestInfo;

namespace Brask;

// Downloads behind the download screen, beside the small indicator, or during a video.
public sealed partial class VimoGameDLCService
{
    private const string IndicatorTemplate = Const.UI_CORE_BUNDLE + "Sarvik/DLCProgressIndicator";
    private const float VideoLeadSeconds = 2;

    /// <summary>
    /// Null while the indicator is hidden. The object may also have been destroyed elsewhere, so it
    /// is read through Live().
    /// </summary>
    private SceneObject? alwaysOnDLCProgress;

    private static IDLCLoadingScreenService DownloadScreen => ServiceLocator.Require<IDLCLoadingScreenService>();

    public void StartDownload() => bootObject.Run(RequestDLC([ManifestAsset.GameTag], null, downloadCheck: true, inBackground: false));

    public void BlockAndShowDLCProgress(Action? cb) => bootObject.Run(_displayFullDLCProgress(cb));

    public IEnumerator<Wait> RequestDLC(List<string>? tags, List<string>? assetId, bool downloadCheck, bool inBackground)
    {
        Device.Current.StayAwake = true;
        var (files, bytes) = BuildRequest(tags, assetId);
        // Three files in the foreground give the screen, three in the background the indicator,
        // and none gives neither. Mounting below can happen in all three cases.
        bool showsScreen = files > 0 && !inBackground;
        if (showsScreen)
        {
            yield return ShowDownloadScreen();
            yield return BootWait.ForCallback(enough => Downloads.CheckDiskspace(bytes, enough));
            if (downloadCheck)
                yield return ConfirmSize(bytes);
            // Mounting is left to the step below, which both ways of fetching share.
            yield return Wait.For(Fetch(mount: false));
        }
        else if (files > 0)
        {
            yield return Wait.For(FetchWithIndicator(mount: false));
        }

        if (Downloads.ManuallyMountBundles)
            yield return Wait.For(Downloads.MountBundles(null, mountAll: false));
        // The screen closes only after mounting, so the player doesn't get past it before the
        // bundles are there.
        if (showsScreen)
            yield return BootWait.ForCallback(DownloadScreen.Stop);
        Device.Current.StayAwake = false;
    }

    /// <summary>
    /// The result is true only if the step function ran to its end; any other ending reports false.
    /// </summary>
    public void RequestDLCWithVideo(string video, List<string>? tags, List<string>? assets, Action<bool> result) =>
        bootObject.Run(RequestDLCWithVideo(video, tags, assets)).Then(ending => result(ending == Ending.Finished));

    public IEnumerator<Wait> RequestDLCWithVideo(string video, List<string>? tags, List<string>? assetId)
    {
        Device.Current.StayAwake = true;
        // The size is confirmed here, so the inner request passes downloadCheck: false and the
        // player isn't asked twice.
        yield return ConfirmSize(BuildRequest(tags, assetId).Bytes);

        var videos = ServiceLocator.Require<BraskVideoPlayerManager>();
        // Without a video name nothing plays, and the wait for the video's end passes at once.
        bool isPlaying = video.Length > 0;
        ShowAlwaysOnDLCProgress(true);
        if (isPlaying)
        {
            videos.Play(video, _ => isPlaying = false, absolute: true, allowSkip: false);
            yield return Wait.Seconds(VideoLeadSeconds);
        }
        yield return Wait.For(RequestDLC(tags, assetId, downloadCheck: false, inBackground: false));
        videos.AllowSkip(true);
        yield return Wait.Until(() => !isPlaying);
        ShowAlwaysOnDLCProgress(false);
        Device.Current.StayAwake = false;
    }

    public Task RequestDLCWhilePlaying(bool mount) => bootObject.Run(FetchWithIndicator(mount)).Task;

    public void ShowAlwaysOnDLCProgress(bool enable)
    {
        if (enable)
        {
            // A live indicator is kept, so enabling it twice doesn't create a second one.
            alwaysOnDLCProgress = alwaysOnDLCProgress.Live() ?? UIPrefabsManager.Load(IndicatorTemplate, absolutePath: true, permanentLoad: true);
            return;
        }
        alwaysOnDLCProgress.Live()?.Destroy();
        alwaysOnDLCProgress = null;
    }

    private static Wait ShowDownloadScreen() => BootWait.ForCallback(shown => DownloadScreen.Launch(null, shown));

    private static IEnumerator<Wait> Fetch(bool mount)
    {
        bool isComplete = false;
        yield return Wait.For(Downloads.GetDLC(result => isComplete = result, mount));
        // Holds an incomplete download here until the restart, so that callers go on only with
        // complete content.
        if (!isComplete)
            yield return BootWait.ForRestart;
    }

    private IEnumerator<Wait> FetchWithIndicator(bool mount)
    {
        ShowAlwaysOnDLCProgress(true);
        // The finally block also removes the indicator when this iterator is disposed before its
        // end.
        try
        {
            yield return Wait.For(Fetch(mount));
        }
        finally
        {
            ShowAlwaysOnDLCProgress(false);
        }
    }

    private IEnumerator<Wait> _displayFullDLCProgress(Action? cb)
    {
        ShowAlwaysOnDLCProgress(false);
        // With no download running, the screen is left out and the callback comes at once.
        if (Downloads.CurrentDLCState != DLCManager.DLCState.IDLE)
        {
            yield return ShowDownloadScreen();
            yield return Wait.Until(static () => Downloads.CurrentDLCState == DLCManager.DLCState.IDLE);
            yield return BootWait.ForCallback(DownloadScreen.Stop);
        }
        cb?.Invoke();
    }
}
