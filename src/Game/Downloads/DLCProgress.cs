/*
 * Shows a pass as a percentage and bars, fed by DLCManager's events. OnCreate puts the display
 * into its empty state before it subscribes, and OnDestroy unsubscribes. Visibility hangs on
 * progressStarted: a transfer update sets it and a pause clears it, so after a pause the indicator
 * comes back only when a transfer reports again. The overall status sets the percentage and also
 * ends the object's life.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>The small indicator of a download that runs during play. It removes itself when the pass is complete.</summary>
public sealed class DLCProgress : Component
{
    private const float CompleteShare = 0.999f;

    [Stored] private Image fileProgress = null!;
    [Stored] private Image totalProgress = null!;
    [Stored] private Image decompressProgress = null!;
    [Stored] private SceneObject decompressGroup = null!;
    [Stored] private Label progress = null!;

    private DLCManager? downloads;
    private OpacityGroup? csGroup;
    private bool progressStarted;

    protected override void OnCreate()
    {
        Object.Persist();
        csGroup = Get<OpacityGroup>();
        (fileProgress.Amount, decompressProgress.Amount) = (0, 0);
        // A total of 0 counts as a share of 0, so this shows 0% and doesn't destroy the object.
        OnOverallDownloadStatus(0, 0);
        OnDecompressEnd();

        downloads = DLCManager.Instance;
        downloads?.OnDownloadUpdate += OnDownloadUpdate;
        downloads?.OnOverallDownloadStatus += OnOverallDownloadStatus;
        downloads?.OnDecompressStart += OnDecompressStart;
        downloads?.OnDecompressUpdate += OnDecompressUpdate;
        downloads?.OnDecompressEnd += OnDecompressEnd;
    }

    protected override void OnFrame()
    {
        if (downloads?.PauseDownload == true)
        {
            progressStarted = false;
            csGroup?.Alpha = 0;
        }
        else if (progressStarted)
        {
            csGroup?.Alpha = 1;
        }
    }

    protected override void OnDestroy()
    {
        downloads?.OnDownloadUpdate -= OnDownloadUpdate;
        downloads?.OnOverallDownloadStatus -= OnOverallDownloadStatus;
        downloads?.OnDecompressStart -= OnDecompressStart;
        downloads?.OnDecompressUpdate -= OnDecompressUpdate;
        downloads?.OnDecompressEnd -= OnDecompressEnd;
    }

    /// <summary>
    /// Also empties the recompression bar, which the previous file may have left filled.
    /// </summary>
    private void OnDownloadUpdate(string file, float share) => (progressStarted, fileProgress.Amount, decompressProgress.Amount) = (true, share, 0);

    private void OnOverallDownloadStatus(int current, int total)
    {
        float share = total > 0 ? (float)current / total : 0;
        totalProgress.Amount = share;
        // The cast drops the fraction: 3 of 8 gives 0.375 and shows 37%.
        progress.Text = $"{(int)(share * 100)}%".WithPercentSpace();
        // A failed file repeats the previous count, so it brings the share no closer to this
        // limit.
        if (share >= CompleteShare)
            Object.Destroy();
    }

    private void OnDecompressStart() => (decompressGroup.Active, decompressProgress.Amount) = (true, 0);

    private void OnDecompressUpdate(string path, float share) => decompressProgress.Amount = share;

    private void OnDecompressEnd() => decompressGroup.Active = false;
}
