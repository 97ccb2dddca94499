/*
 * Copies a timeline template and steps its director by hand to the effect's time. Initialize makes
 * the copy, the first active update prepares its cameras, and later updates set the time and
 * evaluate. ClearPrefab destroys the copy, which does not come from the effect pool.
 */
using Brask;
using Brask.Gameplay.Combat;
using Engine;

/// <summary>Plays a cinematic sequence on the effect's clock.</summary>
public sealed class FXTimelineTrack : FXTrack
{
    public SceneObject? srcTimelinePrefab;

    /// <summary>Does not switch the director to manual updates.</summary>
    public bool KeepUpdateMode;

    /// <summary>
    /// Makes FixUpCameras run once for each Initialize.
    /// </summary>
    private bool fixedUp;

    public bool IsLastCameraPrioritized { get; set; }

    public SceneObject? TimelineInstance { get => field.Live(); private set; }

    public Director? Director => TimelineInstance?.Get<Director>();

    public float Duration => Director?.Duration ?? 0;

    private SceneObject? TargetAgent => parentContainer is Move move ? move.GetTargetSingle(move.ProjectileIndex) : null;

    public override bool UsesPrefab() => false;

    /// <summary>
    /// Gives -1 without a director, so that this differs from a timeline standing at 0.
    /// </summary>
    public float GetTimelineTime() => Director?.Time ?? -1;

    public override void Initialize()
    {
        // The base call runs ClearPrefab, which destroys the copy of an earlier run before the
        // next line replaces it.
        base.Initialize();
        TimelineInstance = srcTimelinePrefab?.Copy();
        fixedUp = false;
    }

    public override void UpdateTrack(float time)
    {
        // Done at the first active update and not in Initialize, so the targets are those known
        // when playing starts.
        if (IsActive && !fixedUp)
            FixUpCameras();
        base.UpdateTrack(time);
        if (!IsActive || Director is not { } director)
            return;
        director.Time = time;
        // Evaluating comes after the time is set, so that the sequence shows this moment and not
        // the previous one.
        director.Evaluate();
    }

    public void SetCameraTargets()
    {
        List<SarvikVirtualCameraExtension> extensions = [];
        Director?.GetAllInChildren(extensions);
        foreach (var extension in extensions)
            extension.SetLookAndFollow(extension.VirtualCamera, parentContainer?.targetEntity, TargetAgent);
    }

    public override void ClearPrefab()
    {
        base.ClearPrefab();
        TimelineInstance?.Destroy();
        TimelineInstance = null;
    }

    private void FixUpCameras()
    {
        fixedUp = true;
        if (Director is not { } director)
            return;
        // A director that is already manual stays so, whatever KeepUpdateMode says.
        director.Manual |= !KeepUpdateMode;
        SarvikTimelineManager.FixupTimeline(director, parentContainer?.targetEntity, TargetAgent, IsLastCameraPrioritized);
    }
}
