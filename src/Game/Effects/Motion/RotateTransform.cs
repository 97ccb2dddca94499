/*
 * Turns its object every frame and prints the last download report from DLCManager. The
 * subscription lasts from OnStart to OnDestroy; the handler just stores the report, and OnFrame
 * draws it.
 */
using System.Numerics;
using Brask;
using Engine;

/// <summary>A spinner. It shows the running download in the debug GUI.</summary>
public sealed class RotateTransform : Component
{
    /// <summary>Degrees per second.</summary>
    public Vector3 Speed = new(0, 20, 0);

    private string dl_id = "";
    private float dl_progress;

    /// <param name="progress">From 0 to 1.</param>
    public void OnDownloadUpdate(string file, float progress) => (dl_id, dl_progress) = (file, progress);

    protected override void OnStart() => DLCManager.Instance?.OnDownloadUpdate += OnDownloadUpdate;

    protected override void OnDestroy() => DLCManager.Instance?.OnDownloadUpdate -= OnDownloadUpdate;

    protected override void OnFrame()
    {
        // Multiplying on the right turns about the object's own axes; normalizing stops rounding
        // errors from building up over many frames.
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Angles.FromEuler(Speed * Clock.Delta));
        if (dl_id.Length == 0)
            return;
        DevGui.Label(dl_id);
        DevGui.Label($"{dl_progress * 100:0}%");
    }
}
