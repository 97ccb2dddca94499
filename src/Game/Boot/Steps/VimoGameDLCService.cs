using Brask.Client;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.ManifestInfo;

namespace Brask;

/// <summary>A returning player waits for all missing content; a new one watches the intro while the core content arrives.</summary>
public sealed partial class VimoGameDLCService : IGameDLCService
{
    private const string ManifestFile = "DLCManifest.json";

    /// <summary>Hosts every step function of this service, so that a restart ends them all.</summary>
    private VimoBoot bootObject = null!;

    private static DLCManager Downloads => DLCManager.Instance!;

    public IEnumerator<Wait> Launch(SceneObject manager)
    {
        bootObject = manager.Get<VimoBoot>()!;
        ShowAlwaysOnDLCProgress(false);
        manager.GetOrAdd<DLCManager>().InitializeDLC(BuildInfo.CL);
        yield return FetchManifest();

        var settings = SettingsManager.Instance!;
        Downloads.ManuallyMountBundles = true;
        yield return Wait.For(settings.HasCompletedFTE() ? RequestEverything() : PerformFullDiskSpaceCheck());
        yield return Wait.For(Downloads.MountBundles(null, mountAll: true));
        // In the midst of the tutorial, what an update has replaced is fetched only now.
        Downloads.ManuallyMountBundles = true;
        yield return Wait.For(settings.HasCompletedFTEDownload() ? RequestEverything() : WelcomeNewPlayer());
    }

    public IEnumerator<Wait> PerformFullDiskSpaceCheck()
    {
        yield return BootWait.ForCallback(enough => Downloads.CheckDiskspace(BuildRequest(null, null).Bytes, enough));
    }

    /// <summary>After a failure it never ends: the game restarts.</summary>
    private static Wait FetchManifest() => BootWait.ForCallback(registered => Downloads.DownloadManifest(ManifestFile, text =>
    {
        if (Downloads.RegisterManifest(text))
            registered();
    }));

    private static (int Files, ulong Bytes) BuildRequest(List<string>? tags, List<string>? assetId)
    {
        (int, ulong) request = default;
        Downloads.BuildDLCRequest((files, bytes) => request = (files, bytes), tags, assetId);
        return request;
    }

    private static Wait ConfirmSize(ulong bytes) => BootWait.ForCallback(confirmed => Downloads.CheckDownloadSize(bytes, confirmed));

    private IEnumerator<Wait> RequestEverything() => RequestDLC(null, null, downloadCheck: true, inBackground: false);

    private IEnumerator<Wait> WelcomeNewPlayer()
    {
        yield return ConfirmSize(BuildRequest([ManifestAsset.CoreTag], null).Bytes);
        _ = RequestDLCWhilePlaying(mount: true);
        Device.Current.StayAwake = true;
        // After a restart the mode's scene may still be loading, and would replace the book's.
        yield return Wait.Until(static () => GameModeManager.Instance?.IsSwitching != true);
        yield return Wait.For(ServiceLocator.Require<SequenceManager>().PlaySequence("book_intro"));
        yield return Wait.For(WindowsManager.FadeInAsync());
        if (GameConstants.Table?.GetBoolConstant("show_prologue_video", true) != false)
            yield return Wait.For(PlayPrologue());
    }

    private static IEnumerator<Wait> PlayPrologue()
    {
        if (WindowsManager.Open<FtuePlayAnimationController>("UI/12.1_FtuePlayAnimation", UILayer.POPUP, resourceLoad: true) is { } window)
            yield return BootWait.ForCallback(done => window.Init(new FtuePlayAnimationController.Config
            {
                SequenceToPlay = "prologue",
                IsEmbedded = true,
                OnAnimationComplete = done,
            }));
    }
}
