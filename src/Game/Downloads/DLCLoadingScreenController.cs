/*
 * Follows a download pass by listening to DLCManager's events from creation to destruction. The
 * overall status stores the file counts, which ShowFileCount turns into the total bar and the
 * text. Transfer and recompression both drive the current bar, so it can fill twice for one file.
 * A recompression that lasts long enough takes over the text, and its end brings the stored counts
 * back.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Covers the game while content downloads, with one bar for the files and one for the current file.</summary>
public sealed class DLCLoadingScreenController : WindowController
{
    public const string PATH = "Sarvik/0.0_Global/0.2_LoadingScreenv2";

    /// <summary>A shorter recompression doesn't change the status line.</summary>
    private const float DecompressNoticeSeconds = 0.5f;

    [Stored] private Image TotalProgress = null!;
    [Stored] private Image CurrentProgress = null!;
    [Stored] private Label progressText = null!;

    private DLCManager? downloads;
    private int totalFiles;
    private int currentFile;
    private bool isDecompressing;
    private double decompressTime;

    [SampleScreen]
    public static void Downloading()
    {
        var screen = WindowsManager.Open<DLCLoadingScreenController>(PATH, UILayer.LOADING)!;
        screen.OnOverallDownloadStatus(3, 8);
        screen.OnFileProgress("", 0.7f);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The hub has its own music.
        if (GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.HubMode)
            Get<SoundSource>()?.Enabled = false;
        progressText.TextKey = "ID_BOOT_DOWNLOADING_PROGRESS";

        // Kept in a field so that OnDestroy unsubscribes from the same manager. Without a manager
        // the subscriptions are skipped and the initial text stays.
        downloads = DLCManager.Instance;
        downloads?.OnDownloadUpdate += OnFileProgress;
        downloads?.OnOverallDownloadStatus += OnOverallDownloadStatus;
        downloads?.OnDecompressStart += OnDecompressStart;
        downloads?.OnDecompressUpdate += OnDecompressUpdate;
        downloads?.OnDecompressEnd += OnDecompressEnd;
    }

    protected override void OnDestroy()
    {
        downloads?.OnDownloadUpdate -= OnFileProgress;
        downloads?.OnOverallDownloadStatus -= OnOverallDownloadStatus;
        downloads?.OnDecompressStart -= OnDecompressStart;
        downloads?.OnDecompressUpdate -= OnDecompressUpdate;
        downloads?.OnDecompressEnd -= OnDecompressEnd;
        base.OnDestroy();
    }

    private void OnFileProgress(string file, float share) => CurrentProgress.Amount = share;

    private void OnOverallDownloadStatus(int current, int total)
    {
        (currentFile, totalFiles) = (current, total);
        ShowFileCount();
    }

    private void OnDecompressStart() => (isDecompressing, decompressTime, CurrentProgress.Amount) = (true, Clock.RealNow, 0);

    private void OnDecompressUpdate(string path, float share)
    {
        OnFileProgress(path, share);
        // With a start at 10.0, an update at 10.4 leaves the file count standing and one at 10.5
        // replaces it.
        if (Clock.RealNow - decompressTime >= DecompressNoticeSeconds)
            progressText.TextKey = "ID_BOOT_DECOMPRESSING";
    }

    private void OnDecompressEnd()
    {
        // Cleared first, because ShowFileCount returns early while it is set.
        isDecompressing = false;
        ShowFileCount();
    }

    private void ShowFileCount()
    {
        // An empty pass reports 0 of 0, which would divide to NaN. During a recompression the
        // counts are only stored, so they don't overwrite its notice.
        if (isDecompressing || totalFiles == 0)
            return;
        // With 3 of 8 files done the bar stands at 0.375.
        TotalProgress.Amount = (float)currentFile / totalFiles;
        progressText.Text = Texts.Localize("ID_BOOT_DOWNLOADED", currentFile, totalFiles);
    }
}
